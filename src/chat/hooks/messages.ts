import { useEffect } from 'react'
import { context } from '@/context'
import { useStream } from '@/hooks/use-stream'

/** Fetches the newest messages when the chat opens. */
export const useFetchNewestMessages = (userId: string) =>
  useEffect(() => context.messages.actions.fetchMessages({ userId }), [userId])

/**
 * The tags of a chat's loaded messages, newest first. Also returns whether messages are being fetched, and whether no
 * older ones are missing.
 */
export const useMessages = (userId: string) => {
  const { selectors } = context.messages
  return {
    messagesIds: useStream(selectors.messagesIds$(userId)),
    isLoading: useStream(selectors.isLoading$(userId)),
    allMessagesLoaded: useStream(selectors.allMessagesLoaded$(userId)),
  }
}

/** One message of a chat. Undefined if it isn't loaded, or was removed. */
export const useMessage = (userId: string, tag: string) => useStream(context.messages.selectors.message$(userId, tag))

/** The errors of messages that couldn't be sent, by message tag. */
export const useMessageErrors = (userId: string) => useStream(context.messages.selectors.errorsByMessageTag$(userId))
