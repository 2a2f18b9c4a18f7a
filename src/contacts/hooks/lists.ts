import { useRef } from 'react'
import { context } from '@/context'
import { useStream } from '@/hooks/use-stream'
import type { UserEvent } from '@/models/people/user-event'

/** The ids of the people who like the user, newest first. Use `useLike` to get a single like. */
export const useLikes = () => ({
  likesIds: useStream(context.likes.selectors.likesIds$),
  error: useStream(context.likes.selectors.error$),
})
export const useLike = (userId: string) => useStream(context.likes.selectors.likeById$(userId))

/** The ids of the people with whom the user has a chat, newest first. Use `useContact` to get a single chat. */
export const useContacts = () => ({
  contactsIds: useStream(context.contacts.selectors.contactsIds$),
  loadState: useStream(context.contacts.selectors.loadState$),
})
export const useContact = (userId: string) => useStream(context.contacts.selectors.contactById$(userId))

/** The ids of the matches without a chat, newest first. Use `useMatch` to get a single match. */
export const useMatches = () => ({
  matchesIds: useStream(context.matches.selectors.matchesIds$),
  error: useStream(context.matches.selectors.error$),
})
/**
 * The ids of the matches without a chat. They are sorted by whether the match is new, then by whether the person is
 * online.
 */
export const useMatchesSortedByStatus = () => useStream(context.matches.selectors.matchesSortedByStatusIds$)

/** The people who are suggested for today. If their time ends while a screen shows them, the screen doesn't change. */
export const useNewStars = () => {
  const { people } = useStream(context.newStars.store.newStars$)
  const stars = useRef<UserEvent[]>([])
  if (people.ids.length > 0) stars.current = people.ids.flatMap((userId) => people.get(userId) ?? [])
  return stars.current
}

/** The groups that the user has joined. */
export const useGroupContacts = () => ({
  groups: useStream(context.groupChats.selectors.groups$),
  groupsIds: useStream(context.groupChats.selectors.groupsIds$),
})

/**
 * The ids of the groups that the user can join, then of the joined ones. Empty if the user has never been in a group.
 */
export const useListedGroupIds = () => {
  const { groupsIds } = useGroupContacts()
  const availableGroupsIds = useStream(context.groupChats.selectors.availableGroupsIds$)
  const hasLeftGroup = useStream(context.groupChats.selectors.hasLeftGroup$)
  return groupsIds.length > 0 || hasLeftGroup ? [...new Set([...availableGroupsIds, ...groupsIds])] : []
}
