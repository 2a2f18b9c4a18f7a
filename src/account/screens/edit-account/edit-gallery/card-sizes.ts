import { PixelRatio } from 'react-native'
import { deviceWidth } from '@/resources/theme'

export const horizontalMargin = 18
export const cardMargin = 10
export const cardWidth = Math.ceil((deviceWidth - 2 * horizontalMargin - 2 * cardMargin) / 3)
export const cardHeight = Math.ceil(cardWidth * 1.5)

const pixels = PixelRatio.getPixelSizeForLayoutSize
/** The size of a card in pixels, such as ".360x540". The server adapts the picture if its path ends with this text. */
export const cardSize = `.${pixels(cardWidth)}x${pixels(cardHeight)}`
