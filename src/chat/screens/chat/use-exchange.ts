import { useMemo } from 'react'
import { distinctUntilChanged, map } from 'rxjs'
import { context } from '@/context'
import { useStream } from '@/hooks'
import { heldMessage } from '../../dialog/held-message'

/** To somebody who hasn't answered and is no match. */
export const MOST_OPENING_LINES = 3

export interface Exchange {
  hasIncoming: boolean
  /** Counted up to the limit. */
  outgoing: number
}

/** As much of a chat as decides something, so that long ones take no longer. */
const exchangeIn = (userId: string, messagesIds: readonly string[]): Exchange => {
  let hasIncoming = false
  let outgoing = 0
  for (const tag of messagesIds) {
    if (heldMessage(userId, tag)?.outgoing) outgoing += 1
    else hasIncoming = true
    if (hasIncoming && outgoing >= MOST_OPENING_LINES) break
  }
  return { hasIncoming, outgoing: Math.min(outgoing, MOST_OPENING_LINES) }
}

/** Who has written in a chat. Of most messages its readers hear nothing. */
export const useExchange = (userId: string) => {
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
