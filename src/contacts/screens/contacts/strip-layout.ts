import { scaleSize } from '@/resources/theme'

// The cards of the matches' strip, and what stands there while there is nobody.

export const cardWidth = scaleSize(100)
export const photoHeight = scaleSize(130)
export const cardMargin = scaleSize(5)
/** With the name beneath the photo. */
const cardHeight = scaleSize(160)
export const stripHeight = cardHeight + 2 * cardMargin
export const stripInset = scaleSize(8)
