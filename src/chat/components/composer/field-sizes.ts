import { scaleSize } from '@/resources/theme'

export const BUTTON = scaleSize(34)
export const LINE = scaleSize(19)
export const PADDING = scaleSize(6.5)

/** Of a field with one line, within its border. */
export const LOWEST = Math.max(BUTTON - 2, LINE + 2 * PADDING)

export const ABOVE_FIELD = scaleSize(8)
export const BELOW_FIELD = scaleSize(5)
/** Of all of it, with one line. */
export const COMPOSER = ABOVE_FIELD + LOWEST + 2 + BELOW_FIELD
