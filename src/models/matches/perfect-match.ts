import { BehaviorSubject } from 'rxjs'
import { HOUR, MINUTE } from '@/core/utilities/duration'

/** In ms. A perfect match expires if there is no message after this time. */
export const PERFECT_MATCH_EXPIRATION_TIME = 12 * HOUR

export interface CurrentPerfectMatch {
  /** The other person's id. Undefined if there is no perfect match at the moment. */
  matchId?: string
  matchTimestamp?: number
  color: string
  isExpired: boolean
}

export const PERFECT_MATCH_INITIAL_PROPS: CurrentPerfectMatch = { color: 'transparent', isExpired: true }

/** Emits the current perfect match, a match with a time limit. Also emits when the color of the countdown changes. */
export const perfectMatchSubject = new BehaviorSubject(PERFECT_MATCH_INITIAL_PROPS)
/**
 * Emits the time until the perfect match expires, in ms, every second while the application is in the foreground. Emits
 * 0 if there is no perfect match.
 */
export const perfectMatchTimeLeftSubject = new BehaviorSubject(0)

/** The colors of the countdown, from green to red. A color is used while more than `moreThan` ms are left. */
const colors: [moreThan: number, color: string][] = [
  [8 * HOUR, '#38FF34'],
  [6 * HOUR, '#8DFF34'],
  [5 * HOUR, '#CAFF34'],
  [4 * HOUR, '#FBFF34'],
  [3 * HOUR, '#FFEC40'],
  [2 * HOUR, '#FFBD12'],
  [45 * MINUTE, '#FF8C12'],
  [0, '#FF6019'],
]

export const getColorByTimeDiff = (timeLeft: number) =>
  colors.find(([moreThan]) => timeLeft > moreThan)?.[1] ?? PERFECT_MATCH_INITIAL_PROPS.color
