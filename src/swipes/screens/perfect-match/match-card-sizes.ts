import { deviceWidth, scaleSize, scaleSizeByHeight } from '@/resources/theme'

// Sizes of the card for a perfect match. If the two people share no interests, the photo is taller.

export const matchCardWidth = deviceWidth - 2 * scaleSize(45)
export const matchPhotoHeight = scaleSizeByHeight(383)
export const tallMatchPhotoHeight = scaleSizeByHeight(493)
