import { useMemo } from 'react'
import type { UserBadge } from '@/api/rest/records'
import { context } from '@/core/context'
import { fillArrayWithUndefined } from '@/core/utilities/lists'
import { useStream } from './use-stream'

const SLOTS = 3

const viewsOf = (userBadges: Record<string, UserBadge>) => {
  const badges = Object.values(userBadges)
  const equipedBadges = badges
    .filter(({ place }) => typeof place === 'number')
    .sort((one, other) => Number(one.place) - Number(other.place))
  return {
    /** Those that are worn, in the order of their places. */
    equipedBadges,
    /** The same, with a gap for each free place after them. */
    topBadges: fillArrayWithUndefined(equipedBadges, SLOTS),
    achievedBadgesCount: badges.filter(({ status }) => status === 'achieved').length,
  }
}

/** Wears a badge; a `place` of null takes it off. */
const applyBadge = (badge: Pick<UserBadge, 'badgeId' | 'place'>) => context.currentUser.actions.applyBadge({ badge })

/** The badges that the user has earned or is earning, and those that they wear. */
export const useCurrentUserBadges = () => {
  const userBadges = useStream(context.currentUser.selectors.badges$)
  const views = useMemo(() => viewsOf(userBadges), [userBadges])
  return { userBadges, ...views, applyBadge }
}
