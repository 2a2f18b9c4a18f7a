import { context } from '@/context'

/** A message as it is now, for whoever doesn't follow it. */
export const getLoadedMessage = (userId: string, tag: string | undefined) =>
  tag === undefined ? undefined : context.messages.store.messages.state.users.get(userId)?.messages.get(tag)
