import { scaleSizeByHeight } from '@/resources/theme'

/** In points. The width of a zodiac sign in the carousel. */
export const ITEM_WIDTH = scaleSizeByHeight(134)
export const ITEM_HEIGHT = scaleSizeByHeight(187)
