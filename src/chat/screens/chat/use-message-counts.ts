import { useMemo } from 'react'
import { distinctUntilChanged, map } from 'rxjs'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { getLoadedMessage } from '../../dialog/get-loaded-message'

/** How many messages the user can send to a stranger who hasn't replied. */
export const MAX_MESSAGES_TO_STRANGERS = 3

export interface MessageCounts {
  hasIncoming: boolean
  /** The number of messages from the user, but at most `MAX_MESSAGES_TO_STRANGERS`. */
  outgoing: number
}

/** Counts the messages of a chat. Stops as soon as the result is certain. */
const exchangeIn = (userId: string, messagesIds: readonly string[]): MessageCounts => {
  let hasIncoming = false
  let outgoing = 0
  for (const tag of messagesIds) {
    if (getLoadedMessage(userId, tag)?.outgoing) outgoing += 1
    else hasIncoming = true
    if (hasIncoming && outgoing >= MAX_MESSAGES_TO_STRANGERS) break
  }
  return { hasIncoming, outgoing: Math.min(outgoing, MAX_MESSAGES_TO_STRANGERS) }
}

/** Returns the message counts of a chat. Only rerenders when one of the values changes. */
export const useMessageCounts = (userId: string) => {
  const exchange$ = useMemo(
    () =>
      context.messages.selectors.messagesIds$(userId).pipe(
        map((messagesIds) => exchangeIn(userId, messagesIds)),
        distinctUntilChanged((one, next) => one.hasIncoming === next.hasIncoming && one.outgoing === next.outgoing),
      ),
    [userId],
  )
  return useStream(exchange$)
}
