import { useEffect } from 'react'
import { context } from '@/context'
import { useStream } from '@/hooks/use-stream'

/** Opening a chat reads its newest messages. */
export const useFetchNewestMessages = (userId: string) =>
  useEffect(() => context.messages.actions.fetchMessages({ userId }), [userId])

/** A chat's messages by their tag, the newest first. */
export const useMessages = (userId: string) => {
  const { selectors } = context.messages
  return {
    messagesIds: useStream(selectors.messagesIds$(userId)),
    isLoading: useStream(selectors.isLoading$(userId)),
    allMessagesLoaded: useStream(selectors.allMessagesLoaded$(userId)),
  }
}

/** One message of a chat; nothing once it is gone. */
export const useMessage = (userId: string, tag: string) => useStream(context.messages.selectors.message$(userId, tag))

/** Why messages of a chat haven't been sent, by their tag. */
export const useMessageErrors = (userId: string) => useStream(context.messages.selectors.errorsByMessageTag$(userId))
