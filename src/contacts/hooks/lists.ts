import { useRef } from 'react'
import { context } from '@/context'
import { useStream } from '@/hooks/use-stream'
import type { UserEvent } from '@/models/people/user-event'

/** Who likes the user, the newest first. A row follows its own person with `useLike`. */
export const useLikes = () => ({
  likesIds: useStream(context.likes.selectors.likesIds$),
  error: useStream(context.likes.selectors.error$),
})
export const useLike = (userId: string) => useStream(context.likes.selectors.likeById$(userId))

/** The one-to-one chats, the newest first. A row follows its own one with `useContact`. */
export const useContacts = () => ({
  contactsIds: useStream(context.contacts.selectors.contactsIds$),
  loadState: useStream(context.contacts.selectors.loadState$),
})
export const useContact = (userId: string) => useStream(context.contacts.selectors.contactById$(userId))

/** Those who have no chat yet, the newest first. A card follows its own one with `useMatch`. */
export const useMatches = () => ({
  matchesIds: useStream(context.matches.selectors.matchesIds$),
  error: useStream(context.matches.selectors.error$),
})
/** The same people, the new ones and those who are online in front. */
export const useMatchesSortedByStatus = () => useStream(context.matches.selectors.matchesSortedByStatusIds$)

/** The people suggested for this day. The last ones stay on a screen that is open when their time is over. */
export const useNewStars = () => {
  const { people } = useStream(context.newStars.store.newStars$)
  const stars = useRef<UserEvent[]>([])
  if (people.ids.length > 0) stars.current = people.ids.flatMap((userId) => people.get(userId) ?? [])
  return stars.current
}

/** The user's own groups. */
export const useGroupContacts = () => ({
  groups: useStream(context.groupChats.selectors.groups$),
  groupsIds: useStream(context.groupChats.selectors.groupsIds$),
})

/** Those and the ones to join, which come first. Nobody is offered any who was never in one. */
export const useListedGroupIds = () => {
  const { groupsIds } = useGroupContacts()
  const availableGroupsIds = useStream(context.groupChats.selectors.availableGroupsIds$)
  const hasLeftGroup = useStream(context.groupChats.selectors.hasLeftGroup$)
  return groupsIds.length > 0 || hasLeftGroup ? [...new Set([...availableGroupsIds, ...groupsIds])] : []
}
