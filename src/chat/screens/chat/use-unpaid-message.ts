import { useEffect, useRef } from 'react'
import { first } from 'rxjs'
import { compositionFor } from '@/chat/components/composer/compositions'
import { useMessageErrors } from '@/chat/hooks/messages'
import { context } from '@/context'
import { PurchaseType } from '@/core/enums'
import { useIsInFront, useStream } from '@/hooks'
import { MessagesError } from '@/models/messages/messages-error'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { heldMessage } from '../../dialog/held-message'

/**
 * Offers opening lines when the newest message needs one that the user doesn't have: once for each message as long as the
 * chat is open. What was paid for is sent again, and nothing else.
 */
export const useUnpaidMessage = (userId: string, isBlocked: boolean) => {
  const errors = useMessageErrors(userId)
  const isInFront = useIsInFront()
  const linesLeft = useStream(context.invites.selectors.balance$)
  const offered = useRef(new Set<string>())

  useEffect(() => {
    if (!isInFront || isBlocked) return
    const isUnpaid = (tag: string) => errors[tag]?.errorType === MessagesError.PaymentRequired
    if (!Object.keys(errors).some(isUnpaid)) return
    const newest = context.messages.selectors.messagesIds(userId).find((tag) => heldMessage(userId, tag)?.outgoing)
    if (newest === undefined || !isUnpaid(newest) || offered.current.has(newest)) return

    if (linesLeft !== 0) {
      context.invites.actions.fetchInvitesBalance() // the back end counts none
      return
    }
    const offer = () => {
      offered.current.add(newest)
      Navigator.navigate(RootRoutes.BuyPower, {
        type: PurchaseType.Invite,
        onSuccess: () => context.messages.actions.resendMessage({ userId, message: { tag: newest } }),
      })
    }
    // Whoever writes on meanwhile would press a price in place of a letter.
    const waiting = compositionFor(userId).isEmpty$.pipe(first(Boolean)).subscribe(offer)
    return () => waiting.unsubscribe()
  }, [userId, errors, isInFront, isBlocked, linesLeft])
}
