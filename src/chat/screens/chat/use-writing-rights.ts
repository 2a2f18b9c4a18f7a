import { useMatch } from '@/hooks'
import { isCustomerSupport } from '@/models/people/is-customer-support'
import { idealMatchOf } from '@/models/people/user-event'
import { strings } from '@/resources/strings'
import { type Exchange, MOST_OPENING_LINES } from './use-exchange'

/** Who may write how much to somebody, and what they are told about it. */
export const useWritingRights = (userId: string, { hasIncoming, outgoing }: Exchange) => {
  const match = useMatch(userId)
  const isPerfectMatch = match !== undefined && idealMatchOf(match) !== undefined
  const isStranger = !match && !hasIncoming && !isCustomerSupport(userId)
  const isExhausted = isStranger && outgoing >= MOST_OPENING_LINES

  return {
    hasMatch: match !== undefined,
    isPerfectMatch,
    haveBothWritten: hasIncoming && outgoing > 0,
    mayWrite: !isExhausted,
    notice: isExhausted
      ? strings['chat-invites-exhausted-warning']
      : isStranger && outgoing === 0
        ? strings['chat-invites-warning']
        : undefined,
  }
}
