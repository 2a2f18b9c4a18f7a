import { useMemo } from 'react'
import type { UserBadge } from '@/api/rest/records'
import { context } from '@/context'
import { fillArrayWithUndefined } from '@/core/utilities/lists'
import type { UserDetails } from '@/models/people/user-details'
import { useStream } from './use-stream'

const SLOTS = 3

/** The badges that a user wears, in the order of their positions. */
const equipedOf = (badges: UserBadge[]) =>
  badges.filter(({ place }) => typeof place === 'number').sort((one, other) => Number(one.place) - Number(other.place))

/** The badges that a person wears, for the person's profile. This may also be the user's own profile. */
export const useUserBadges = (badges: NonNullable<UserDetails['badges']>) => ({
  equipedBadges: useMemo(() => equipedOf(Object.values(badges)), [badges]),
})

const viewsOf = (userBadges: Record<string, UserBadge>) => {
  const badges = Object.values(userBadges)
  const equipedBadges = equipedOf(badges)
  return {
    equipedBadges,
    /** The worn badges, followed by undefined for each free position. */
    topBadges: fillArrayWithUndefined(equipedBadges, SLOTS),
  }
}

/** Puts a badge on. A `place` of null takes it off. */
const applyBadge = (badge: Pick<UserBadge, 'badgeId' | 'place'>) => context.currentUser.actions.applyBadge({ badge })

/** The badges that the user has earned or is earning, and those that are worn. */
export const useCurrentUserBadges = () => {
  const userBadges = useStream(context.currentUser.selectors.badges$)
  const achievedBadgesCount = useStream(context.currentUser.selectors.achievedBadgesCount$)
  const views = useMemo(() => viewsOf(userBadges), [userBadges])
  return { userBadges, ...views, achievedBadgesCount, applyBadge }
}
