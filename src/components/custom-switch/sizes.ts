import { scaleSize } from '@/resources/theme'

export const TRACK_WIDTH = scaleSize(52)
export const TRACK_HEIGHT = scaleSize(31)
export const CIRCLE_WIDTH = scaleSize(27)
/** The positions of the knob when the switch is off (start) and on (end). */
export const TRACK_CIRCLE_START = scaleSize(3)
export const TRACK_CIRCLE_END = TRACK_WIDTH - CIRCLE_WIDTH - TRACK_CIRCLE_START
