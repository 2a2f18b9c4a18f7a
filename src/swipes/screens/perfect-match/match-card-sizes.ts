import { deviceWidth, scaleSize, scaleSizeByHeight } from '@/resources/theme'

// The card stands without its lower part when the two have nothing in common, and the photo takes that room.

export const matchCardWidth = deviceWidth - 2 * scaleSize(45)
export const matchPhotoHeight = scaleSizeByHeight(383)
export const tallMatchPhotoHeight = scaleSizeByHeight(493)
