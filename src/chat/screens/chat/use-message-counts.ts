import { useMemo } from 'react'
import { distinctUntilChanged, map } from 'rxjs'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { getLoadedMessage } from '../../dialog/get-loaded-message'

/** To somebody who hasn't answered and is no match. */
export const MAX_MESSAGES_TO_STRANGERS = 3

export interface MessageCounts {
  hasIncoming: boolean
  /** Counted up to the limit. */
  outgoing: number
}

/** As much of a chat as decides something, so that long ones take no longer. */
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

/** Who has written in a chat. Of most messages its readers hear nothing. */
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
