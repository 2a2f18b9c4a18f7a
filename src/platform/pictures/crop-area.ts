export interface PictureSize {
  width: number
  height: number
}

/** A part of a picture. All values are from 0 to 1, relative to the picture's width and height. */
export interface CropArea extends PictureSize {
  x: number
  y: number
}

/**
 * Converts a part of a picture to whole pixels. `drawn` is the size of the cropped photo. A part that is larger than
 * `largest` is scaled down.
 */
export const getCropPixels = ({ x, y, ...cut }: CropArea, whole: PictureSize, largest: PictureSize) => {
  const width = Math.max(1, Math.round(cut.width * whole.width))
  const height = Math.max(1, Math.round(cut.height * whole.height))
  const scale = Math.min(1, largest.width / width, largest.height / height)
  return {
    part: {
      originX: Math.min(whole.width - width, Math.round(x * whole.width)),
      originY: Math.min(whole.height - height, Math.round(y * whole.height)),
      width,
      height,
    },
    drawn: { width: Math.ceil(width * scale), height: Math.ceil(height * scale) },
  }
}
