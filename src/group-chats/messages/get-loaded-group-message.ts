import { context } from '@/context'

/** The current state of a message, without a subscription. Undefined if it isn't loaded. */
export const getLoadedGroupMessage = (groupId: string, key: string) =>
  context.groupChats.store.groupChats.state.groupMessages.get(groupId)?.messages.get(key)
