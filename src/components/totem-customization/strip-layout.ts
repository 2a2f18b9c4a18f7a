import { scaleSize, scaleSizeByHeight } from '@/resources/theme'

export const activeItemScale = 1.3
export const tabItemSize = scaleSize(38)
export const tabItemSizeActive = tabItemSize * activeItemScale
/** The width of the ring around the worn item. */
export const borderWidth = scaleSize(8)
export const tabItemSizeActiveWithBorder = tabItemSizeActive + borderWidth
export const carouselCellWidth = tabItemSize + scaleSize(32)
export const tabsCarouselHeight = scaleSizeByHeight(110)
export const activeContentWidth = scaleSize(130)
export const circleSize = tabItemSize + 2 * borderWidth
