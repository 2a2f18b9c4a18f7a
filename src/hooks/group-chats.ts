import { context } from '@/core/context'
import { useStream } from './use-stream'

/** The keys of a group's messages, the newest first. */
export const useGroupMessages = (groupId: string) => useStream(context.groupChats.selectors.messagesIds$(groupId))

/** One message of a group; nothing once it is gone. */
export const useGroupMessage = (groupId: string, key: string) =>
  useStream(context.groupChats.selectors.message$(groupId, key))

/** The user's own groups. */
export const useGroupContacts = () => ({
  groups: useStream(context.groupChats.selectors.groups$),
  groupsIds: useStream(context.groupChats.selectors.groupsIds$),
})
