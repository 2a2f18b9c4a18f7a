import { deviceWidth, scaleSizeByHeight } from '@/resources/theme'

export const gifPanelHeight = scaleSizeByHeight(270)
/** Three stand beside each other. */
export const itemSize = deviceWidth / 3
