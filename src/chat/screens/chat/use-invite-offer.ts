import { useEffect, useRef, useState } from 'react'
import { debounceTime, first } from 'rxjs'
import { getMessageComposition } from '@/chat/components/composer/message-compositions'
import { useMessageErrors } from '@/chat/hooks/messages'
import { context } from '@/context'
import { PurchaseType } from '@/core/enums'
import { getServerDate, SERVER_TIME_TOLERANCE } from '@/core/server-time'
import { useIsScreenFocused, useStream } from '@/hooks'
import type { DialogMessage } from '@/models/messages/dialog-message'
import { MessagesError, sendingErrorOf } from '@/models/messages/messages-error'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { getLoadedMessage } from '../../dialog/get-loaded-message'

const isUnpaid = (message: DialogMessage) => sendingErrorOf(message) === MessagesError.PaymentRequired

/** The user's own messages in a chat, newest first. */
const outgoingIn = (userId: string) =>
  context.messages.selectors
    .messagesIds(userId)
    .flatMap((tag) => getLoadedMessage(userId, tag) ?? [])
    .filter(({ outgoing }) => outgoing)

/**
 * Offers to buy invites if the user's newest message was refused because the user has none. After the purchase, this
 * message is sent again, and others that were refused since the chat was opened.
 */
export const useInviteOffer = (userId: string, isBlocked: boolean) => {
  const errors = useMessageErrors(userId)
  const isFocused = useIsScreenFocused()
  const linesLeft = useStream(context.invites.selectors.balance$)
  const offered = useRef(new Set<string>())
  const [openedAt] = useState(Date.now)

  useEffect(() => {
    if (!isFocused || isBlocked || Object.keys(errors).length === 0) return

    const resend = (newest: DialogMessage) => {
      // Finds the messages that were sent since the chat was opened. Compares ages, because the clocks of the server
      // and the phone can differ.
      const longestAge = Date.now() - openedAt + SERVER_TIME_TOLERANCE
      const isNew = ({ timestamp }: DialogMessage) => getServerDate() - timestamp < longestAge
      const due = outgoingIn(userId).filter(
        (message) => isUnpaid(message) && (message.tag === newest.tag || isNew(message)),
      )
      for (const message of due.reverse()) context.messages.actions.resendMessage({ userId, message })
    }
    const offer = () => {
      const [newest] = outgoingIn(userId)
      if (!newest || !isUnpaid(newest) || offered.current.has(newest.id)) return
      if (linesLeft !== 0) {
        // The server has refused a message, so the loaded balance is outdated.
        context.invites.actions.fetchInvitesBalance()
        return
      }
      offered.current.add(newest.id)
      Navigator.navigate(RootRoutes.BuyPower, { type: PurchaseType.Invite, onSuccess: () => resend(newest) })
    }
    // Waits until the message field is empty. Otherwise the user could press a price by mistake while typing.
    const waiting = getMessageComposition(userId).isEmpty$.pipe(debounceTime(0), first(Boolean)).subscribe(offer)
    return () => waiting.unsubscribe()
  }, [userId, errors, isFocused, isBlocked, linesLeft, openedAt])
}
