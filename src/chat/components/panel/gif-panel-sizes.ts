import { deviceWidth, scaleSizeByHeight } from '@/resources/theme'

export const gifPanelHeight = scaleSizeByHeight(270)
/** The width and height of a GIF or sticker in the panel. Three of them fit next to each other. */
export const itemSize = deviceWidth / 3
