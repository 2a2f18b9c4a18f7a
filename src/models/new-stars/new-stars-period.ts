import { BehaviorSubject } from 'rxjs'
import { DAY } from '@/core/utilities/duration'

/** In ms. New stars (suggested people) are shown for this time. */
export const NEW_STARS_EXPIRATION_TIME = DAY

export interface NewStarsPeriod {
  /** In ms. The time when the server suggested the first of the new stars. Undefined if there are no new stars. */
  timestamp?: number
  isExpiredByTime: boolean
  /** Whether there are messages between the user and every new star (suggested person). */
  isExpiredByMessages: boolean
  /** Whether the feed shows a banner for the new stars (suggested people). */
  bannerEnable: boolean
  newStars: Record<string, { hasMessages: boolean }>
}

export const NEW_STARS_INITIAL_PROPS: NewStarsPeriod = {
  isExpiredByTime: true,
  isExpiredByMessages: true,
  bannerEnable: false,
  newStars: {},
}

/** Emits the current new stars (suggested people), and whether they have expired. */
export const newStarsSubject = new BehaviorSubject(NEW_STARS_INITIAL_PROPS)
/** In ms. The time until the new stars expire. Emits every second while the application is in the foreground. */
export const newStarsTimeLeftSubject = new BehaviorSubject(0)
