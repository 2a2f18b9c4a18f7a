import type { UserBadge } from '@/api/rest/records'

/** Around the user's photo. */
export const BADGE_POSITIONS = [0, 1, 2] as const

/**
 * What is still missing until exactly these badges are worn, in this order. Who moves up comes first: the back end gives a
 * place to whoever takes it, so nobody loses theirs on the way.
 */
export const getNextBadgeChange = (badges: Readonly<Record<string, UserBadge>>, wanted: readonly string[]) => {
  for (const place of BADGE_POSITIONS) {
    const badgeId = wanted[place]
    if (badgeId && badges[badgeId]?.place !== place) return { badgeId, place }
  }
  const takenOff = Object.values(badges).find(
    ({ badgeId, place }) => typeof place === 'number' && !wanted.includes(badgeId),
  )
  return takenOff && { badgeId: takenOff.badgeId, place: null }
}
