import { scaleSize } from '@/resources/theme'

// The cards of the matches' strip, and what stands there while there is nobody.

export const matchItemWidth = scaleSize(100)
export const matchItemPhotoHeight = scaleSize(130)
export const matchItemMargin = scaleSize(5)
/** With the name beneath the photo. */
const cardHeight = scaleSize(160)
export const matchesListHeight = cardHeight + 2 * matchItemMargin
export const matchesListPadding = scaleSize(8)
