import { useMemo } from 'react'
import type { UserBadge } from '@/api/rest/records'
import { context } from '@/context'
import { fillArrayWithUndefined } from '@/core/utilities/lists'
import type { UserDetails } from '@/models/people/user-details'
import { useStream } from './use-stream'

const SLOTS = 3

/** Those that are worn, in the order of their places. */
const equipedOf = (badges: UserBadge[]) =>
  badges.filter(({ place }) => typeof place === 'number').sort((one, other) => Number(one.place) - Number(other.place))

/** What another person wears. */
export const useUserBadges = (badges: NonNullable<UserDetails['badges']>) => ({
  equipedBadges: useMemo(() => equipedOf(Object.values(badges)), [badges]),
})

const viewsOf = (userBadges: Record<string, UserBadge>) => {
  const badges = Object.values(userBadges)
  const equipedBadges = equipedOf(badges)
  return {
    equipedBadges,
    /** The same, with a gap for each free place after them. */
    topBadges: fillArrayWithUndefined(equipedBadges, SLOTS),
  }
}

/** Wears a badge; a `place` of null takes it off. */
const applyBadge = (badge: Pick<UserBadge, 'badgeId' | 'place'>) => context.currentUser.actions.applyBadge({ badge })

/** The badges that the user has earned or is earning, and those that they wear. */
export const useCurrentUserBadges = () => {
  const userBadges = useStream(context.currentUser.selectors.badges$)
  const achievedBadgesCount = useStream(context.currentUser.selectors.achievedBadgesCount$)
  const views = useMemo(() => viewsOf(userBadges), [userBadges])
  return { userBadges, ...views, achievedBadgesCount, applyBadge }
}
