import type { UserBadge } from '@/api/rest/records'

/** The positions of badges around the user's photo. */
export const BADGE_POSITIONS = [0, 1, 2] as const

/** Returns the next change to send to the server. Undefined if the server already has the wanted badges. */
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
