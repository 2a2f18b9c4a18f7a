import { BehaviorSubject } from 'rxjs'
import { HOUR, MINUTE } from '@/core/utilities/duration'

/** How long a perfect match waits for its first message. */
export const PERFECT_MATCH_EXPIRATION_TIME = 12 * HOUR

export interface CurrentPerfectMatch {
  /** The other person; nobody while no perfect match waits. */
  matchId?: string
  matchTimestamp?: number
  color: string
  isExpired: boolean
}

export const PERFECT_MATCH_INITIAL_PROPS: CurrentPerfectMatch = { color: 'transparent', isExpired: true }

/** The perfect match whose time runs. It changes with the colour, not with each second. */
export const perfectMatchSubject = new BehaviorSubject(PERFECT_MATCH_INITIAL_PROPS)
/** Milliseconds. */
export const perfectMatchTimeLeftSubject = new BehaviorSubject(0)

/** From green to red; each counts as long as more than its time is left. */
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
