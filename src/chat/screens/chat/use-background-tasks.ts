import { useEffect } from 'react'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { useEffectOnce, useIsScreenFocused, useKnownTotems, usePrevious } from '@/hooks'
import type { MessageCounts } from './use-message-counts'

/** Two people who have written to each other have met their totems. */
export const useRevealOtherTotem = (totemId: string | undefined, { hasIncoming, outgoing }: MessageCounts) => {
  const isInFront = useIsScreenFocused()
  const { updateKnownTotems, knownTotems } = useKnownTotems()
  const haveTalked = hasIncoming && outgoing > 0
  const isRead = knownTotems !== null

  useEffectOnce(
    (stopEffect) => {
      if (!isInFront || !haveTalked || !totemId || !isRead) return
      updateKnownTotems(totemId)
      stopEffect()
    },
    [isInFront, haveTalked, totemId, isRead],
  )
}

/** A chat with an account that was deleted leaves: it can't be opened any more. */
export const useLeaveDeletedChat = (userId: string, isGone: boolean) =>
  useEffect(() => {
    if (isGone) context.contacts.actions.leaveIfDeleted({ userId })
  }, [userId, isGone])

interface Beginning {
  userId: string
  outgoing: number
  hasMatch: boolean
  /** Where the chat was opened from. */
  screen?: string
}

/** Counts the talks that the user has begun. */
export const useFirstMessageAnalytics = ({ userId, outgoing, hasMatch, screen = '' }: Beginning) => {
  const outgoingBefore = usePrevious(outgoing) ?? 0
  const hasBegun = outgoing === 1 && outgoingBefore === 0

  // biome-ignore lint/correctness/useExhaustiveDependencies: what else is told is as it was at that moment
  useEffect(() => {
    if (!hasBegun) return
    const place = screen === 'Contacts' ? 'MatchesHorizontalList' : screen
    if (hasMatch) Annals.trackEvent(AnnalsEvents.StartDialogMatch, { attendeeId: userId, place })
    else Annals.trackEvent(AnnalsEvents.StartDialogInvite, { attendeeId: userId })
  }, [hasBegun])
}
