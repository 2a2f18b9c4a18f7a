import { context } from '@/core/context'
import { useMatch, useStream } from '@/hooks'
import { isCustomerSupport } from '@/models/people/is-customer-support'
import { idealMatchOf } from '@/models/people/user-event'
import { strings } from '@/resources/strings'
import { type Exchange, MOST_OPENING_LINES } from './use-exchange'

const noticeFor = (outgoing: number) => {
  if (outgoing >= MOST_OPENING_LINES) return strings['chat-invites-exhausted-warning']
  return outgoing === 0 ? strings['chat-invites-warning'] : undefined
}

/** Who may write how much to somebody, and what they are told about it. */
export const useWritingRights = (userId: string, { hasIncoming, outgoing }: Exchange) => {
  const match = useMatch(userId)
  const isPerfectMatch = match !== undefined && idealMatchOf(match) !== undefined
  const isStar = useStream(context.newStars.selectors.newStarById$(userId)) !== undefined
  const isStranger = !match && !isStar && !hasIncoming && !isCustomerSupport(userId)
  const hasAll = useStream(context.messages.selectors.allMessagesLoaded$(userId)) // else nobody knows who has written
  return {
    hasMatch: match !== undefined,
    isPerfectMatch,
    haveBothWritten: hasIncoming && outgoing > 0,
    mayWrite: !isStranger || outgoing < MOST_OPENING_LINES,
    notice: hasAll && isStranger ? noticeFor(outgoing) : undefined,
  }
}
