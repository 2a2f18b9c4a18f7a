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

/** What the user has written in a chat, the newest first. */
const outgoingIn = (userId: string) =>
  context.messages.selectors
    .messagesIds(userId)
    .flatMap((tag) => getLoadedMessage(userId, tag) ?? [])
    .filter(({ outgoing }) => outgoing)

/**
 * Offers opening lines when the newest message needs one that the user doesn't have: once each time that it is refused. One
 * opening line pays for several messages, so all that was refused since the chat was opened is sent again with it.
 */
export const useInviteOffer = (userId: string, isBlocked: boolean) => {
  const errors = useMessageErrors(userId)
  const isInFront = useIsScreenFocused()
  const linesLeft = useStream(context.invites.selectors.balance$)
  const offered = useRef(new Set<string>())
  const [openedAt] = useState(Date.now)

  useEffect(() => {
    if (!isInFront || isBlocked || Object.keys(errors).length === 0) return

    const resend = (newest: DialogMessage) => {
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
        context.invites.actions.fetchInvitesBalance() // the back end counts none
        return
      }
      offered.current.add(newest.id)
      Navigator.navigate(RootRoutes.BuyPower, { type: PurchaseType.Invite, onSuccess: () => resend(newest) })
    }
    // Whoever writes on meanwhile would press a price in place of a letter. What they send is the newest a moment later.
    const waiting = getMessageComposition(userId).isEmpty$.pipe(debounceTime(0), first(Boolean)).subscribe(offer)
    return () => waiting.unsubscribe()
  }, [userId, errors, isInFront, isBlocked, linesLeft, openedAt])
}
