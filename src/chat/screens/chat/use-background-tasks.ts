import { useEffect } from 'react'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { useEffectOnce, useIsScreenFocused, useKnownTotems, usePrevious } from '@/hooks'
import type { MessageCounts } from './use-message-counts'

/** When both people have written, adds the other person's totem to the totems that the user has met. */
export const useRevealOtherTotem = (totemId: string | undefined, { hasIncoming, outgoing }: MessageCounts) => {
  const isFocused = useIsScreenFocused()
  const { updateKnownTotems, knownTotems } = useKnownTotems()
  const haveTalked = hasIncoming && outgoing > 0
  const isRead = knownTotems !== null

  useEffectOnce(
    (stopEffect) => {
      if (!isFocused || !haveTalked || !totemId || !isRead) return
      updateKnownTotems(totemId)
      stopEffect()
    },
    [isFocused, haveTalked, totemId, isRead],
  )
}

/**
 * If the other person's profile is gone, removes the chat from the list. If the person has only blocked the user, a
 * chat with messages stays.
 */
export const useLeaveDeletedChat = (userId: string, isGone: boolean) =>
  useEffect(() => {
    if (isGone) context.contacts.actions.leaveIfDeleted({ userId })
  }, [userId, isGone])

interface Beginning {
  userId: string
  outgoing: number
  hasMatch: boolean
  /** The screen from which the chat was opened. */
  screen?: string
}

/** Tracks the user's first message in a chat. Also tracks it when a chat with one own message opens. */
export const useFirstMessageAnalytics = ({ userId, outgoing, hasMatch, screen = '' }: Beginning) => {
  const outgoingBefore = usePrevious(outgoing) ?? 0
  const hasBegun = outgoing === 1 && outgoingBefore === 0

  // biome-ignore lint/correctness/useExhaustiveDependencies: only `hasBegun` says when to track
  useEffect(() => {
    if (!hasBegun) return
    const place = screen === 'Contacts' ? 'MatchesHorizontalList' : screen
    if (hasMatch) Annals.trackEvent(AnnalsEvents.StartDialogMatch, { attendeeId: userId, place })
    else Annals.trackEvent(AnnalsEvents.StartDialogInvite, { attendeeId: userId })
  }, [hasBegun])
}
