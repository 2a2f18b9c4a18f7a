import { deviceWidth, scaleSize } from '@/resources/theme'

// The sizes of a grid with two cards in a row.

export const containerMargin = scaleSize(3)
export const itemMargin = scaleSize(3)
export const itemHeight = scaleSize(265)
export const itemWidth = (deviceWidth - 2 * containerMargin) / 2 - 2 * itemMargin
export const itemBorderRadius = scaleSize(10)
