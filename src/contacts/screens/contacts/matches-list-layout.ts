import { scaleSize } from '@/resources/theme'

// The sizes of the horizontal list of matches, and of its placeholder.

export const matchItemWidth = scaleSize(100)
export const matchItemPhotoHeight = scaleSize(130)
export const matchItemMargin = scaleSize(5)
/** The height of a match's card, including the name below the photo. */
const cardHeight = scaleSize(160)
export const matchesListHeight = cardHeight + 2 * matchItemMargin
export const matchesListPadding = scaleSize(8)
