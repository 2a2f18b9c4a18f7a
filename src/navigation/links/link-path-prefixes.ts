/** What addresses begin with, as "likes" or "people/42". The native projects claim them for the web host, too. */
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
