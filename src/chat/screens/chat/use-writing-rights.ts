import { useEffect } from 'react'
import { useMessageErrors } from '@/chat/hooks/messages'
import { context } from '@/context'
import { useMatch, useStream } from '@/hooks'
import { MessagesError } from '@/models/messages/messages-error'
import { isCustomerSupport } from '@/models/people/is-customer-support'
import { getPerfectMatchData } from '@/models/people/user-event'
import { strings } from '@/resources/strings'
import { MAX_MESSAGES_TO_STRANGERS, type MessageCounts } from './use-message-counts'

const noticeFor = (outgoing: number) => {
  if (outgoing >= MAX_MESSAGES_TO_STRANGERS) return strings['chat-invites-exhausted-warning']
  return outgoing === 0 ? strings['chat-invites-warning'] : undefined
}

const isUnpaid = ({ errorType }: { errorType: MessagesError }) => errorType === MessagesError.PaymentRequired

interface Person {
  id: string
  name?: string
}

/** Returns whether the user may write to a person, and a notice about the limit of messages to strangers. */
export const useWritingRights = ({ id: userId, name }: Person, { hasIncoming, outgoing }: MessageCounts) => {
  const match = useMatch(userId)
  const isPerfectMatch = match !== undefined && getPerfectMatchData(match) !== undefined
  const isStar = useStream(context.newStars.selectors.newStarById$(userId)) !== undefined
  // If a message was refused for lack of invites, the person doesn't count as a group mate, because they may have left
  // the user's group.
  const isRefused = Object.values(useMessageErrors(userId)).some(isUnpaid)
  const isGroupMate = useStream(context.groupChats.selectors.isGroupMate$(userId)) && !isRefused
  const isKnown = match || isStar || hasIncoming || isGroupMate || isCustomerSupport(userId)
  // The limit for strangers only applies after all messages are loaded. An older message may be from the other person.
  const isComplete = useStream(context.messages.selectors.isComplete$(userId))
  const isStranger = isComplete && !isKnown

  useEffect(() => {
    if (isStranger && name) context.groupChats.actions.findGroupMate({ userId, name })
  }, [isStranger, userId, name])

  return {
    hasMatch: match !== undefined,
    isPerfectMatch,
    haveBothWritten: hasIncoming && outgoing > 0,
    mayWrite: !isStranger || outgoing < MAX_MESSAGES_TO_STRANGERS,
    notice: isStranger ? noticeFor(outgoing) : undefined,
  }
}
