import { useRef, useState } from 'react'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { type ActionOutcome, outcomeOf } from '@/core/framework'
import { useCurrentUserBadges } from '@/hooks/user-badges'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'
import { BADGE_POSITIONS, getNextBadgeChange } from './next-badge-change'

/**
 * Returns the badges that the user wears, in their order. Changes are optimistic. After a failure, the badges are
 * fetched again.
 */
export const useWornBadges = () => {
  const { userBadges, equipedBadges } = useCurrentUserBadges()
  /** The ids of the badges that the user has chosen. Undefined if no change is being sent. */
  const [chosen, setChosen] = useState<readonly string[]>()
  const latest = useRef<readonly string[]>(undefined)
  const worn = chosen ?? equipedBadges.slice(0, BADGE_POSITIONS.length).map(({ badgeId }) => badgeId)

  const choose = (badgeIds: readonly string[] | undefined) => {
    latest.current = badgeIds
    setChosen(badgeIds)
  }

  const send = async () => {
    const { actions, selectors } = context.currentUser
    let outcome: ActionOutcome = 'done'
    while (outcome === 'done') {
      const badge = latest.current && getNextBadgeChange(selectors.badges, latest.current)
      if (!badge) break
      outcome = await outcomeOf(actions.applyBadge, { badge })
    }
    if (outcome === 'failed') {
      showAlert(strings.error, strings['try-again'])
      await outcomeOf(actions.fetchBadges, undefined)
    }
    choose(undefined)
  }

  const wear = (event: AnnalsEvents.BadgeApplied | AnnalsEvents.BadgeTakenOff, badgeId: string, badgeIds: string[]) => {
    const isSending = latest.current !== undefined
    choose(badgeIds)
    if (!isSending) send()
    const appliedBadges = badgeIds.map((id, place) => ({ ...userBadges[id], badgeId: id, place }))
    Annals.trackEvent(event, { badgeId, appliedBadges })
  }

  return {
    userBadges,
    worn,
    isFull: worn.length >= BADGE_POSITIONS.length,
    equip: (badgeId: string) => {
      if (worn.length >= BADGE_POSITIONS.length || !userBadges[badgeId] || worn.includes(badgeId)) return
      wear(AnnalsEvents.BadgeApplied, badgeId, [...worn, badgeId])
    },
    takeOff: (badgeId: string) => {
      if (!worn.includes(badgeId)) return
      wear(
        AnnalsEvents.BadgeTakenOff,
        badgeId,
        worn.filter((id) => id !== badgeId),
      )
    },
  }
}
