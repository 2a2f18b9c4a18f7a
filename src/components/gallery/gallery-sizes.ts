import { scaleSize } from '@/resources/theme'

interface GallerySizes {
  width: number
  height: number
  /** The width of a photo or video, including the gaps beside it. */
  pageWidth: number
}

const large: GallerySizes = { width: scaleSize(136), height: scaleSize(182), pageWidth: scaleSize(142) }
const small: GallerySizes = { width: scaleSize(80), height: scaleSize(114), pageWidth: scaleSize(88) }

export const getGallerySizes = (isSmall: boolean) => (isSmall ? small : large)
