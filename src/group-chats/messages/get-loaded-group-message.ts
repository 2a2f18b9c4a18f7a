import { context } from '@/context'

/** A message as it is now, for whoever doesn't follow it. */
export const getLoadedGroupMessage = (groupId: string, key: string) =>
  context.groupChats.store.groupChats.state.groupMessages.get(groupId)?.messages.get(key)
