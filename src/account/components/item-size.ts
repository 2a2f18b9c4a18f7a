import { scaleSizeByHeight } from '@/resources/theme'

/** Of a sign in the carousel, and of the name that stands under it. */
export const ITEM_WIDTH = scaleSizeByHeight(134)
export const ITEM_HEIGHT = scaleSizeByHeight(187)
