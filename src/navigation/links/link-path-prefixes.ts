/**
 * The first part of the path of most links, as in "likes" or "people/42". Phones open web links with these paths in the
 * application.
 */
export const linkPathPrefixes = [
  'shop',
  'favorites',
  'likes',
  'totem',
  'newstars',
  'boost_ended',
  'match',
  'idealmatch',
  'dialogs',
  'people',
  'groupmessages',
  'reshuffle',
] as const

export type LinkPathPrefix = (typeof linkPathPrefixes)[number]
