import { scaleSize, topInset } from '@/resources/theme'

export const TOTEM_SCREEN_HEADER_HEIGHT = scaleSize(10) + topInset + scaleSize(24)
