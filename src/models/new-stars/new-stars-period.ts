import { BehaviorSubject } from 'rxjs'
import { DAY } from '@/core/utilities/duration'

/** How long stars can be met. */
export const NEW_STARS_EXPIRATION_TIME = DAY

export interface NewStarsPeriod {
  /** When the first star was suggested; nothing while there is none. */
  timestamp?: number
  isExpiredByTime: boolean
  /** The user has talked to each of them. */
  isExpiredByMessages: boolean
  /** Whether the feed announces them. */
  bannerEnable: boolean
  newStars: Record<string, { hasMessages: boolean }>
}

export const NEW_STARS_INITIAL_PROPS: NewStarsPeriod = {
  isExpiredByTime: true,
  isExpiredByMessages: true,
  bannerEnable: false,
  newStars: {},
}

export const newStarsSubject = new BehaviorSubject(NEW_STARS_INITIAL_PROPS)
/** Milliseconds. */
export const newStarsTimeLeftSubject = new BehaviorSubject(0)
