import { useMemo } from 'react'
import { heldMessage } from '../../dialog/held-message'

/** To somebody who hasn't answered and is no match. */
export const MOST_OPENING_LINES = 3

export interface Exchange {
  hasIncoming: boolean
  /** Counted up to the limit. */
  outgoing: number
}

/** Who has written in a chat: as much of it as decides something, so that long ones take no longer. */
export const useExchange = (userId: string, messagesIds: readonly string[]): Exchange =>
  useMemo(() => {
    let hasIncoming = false
    let outgoing = 0
    for (const tag of messagesIds) {
      if (heldMessage(userId, tag)?.outgoing) outgoing += 1
      else hasIncoming = true
      if (hasIncoming && outgoing >= MOST_OPENING_LINES) break
    }
    return { hasIncoming, outgoing: Math.min(outgoing, MOST_OPENING_LINES) }
  }, [messagesIds, userId])
