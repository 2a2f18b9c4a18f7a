import { context } from '@/context'

/** Returns the current state of a message, without a subscription. Undefined if the message isn't loaded. */
export const getLoadedMessage = (userId: string, tag: string | undefined) =>
  tag === undefined ? undefined : context.messages.store.messages.state.users.get(userId)?.messages.get(tag)
