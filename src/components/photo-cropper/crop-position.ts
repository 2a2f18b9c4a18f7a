import type { CropArea, PictureSize } from '@/platform/pictures/crop-area'

/** The position of the photo's centre, relative to the frame's centre, and the zoom factor. */
export type CropPosition = { x: number; y: number; zoom: number }

export const initialCropPosition: CropPosition = { x: 0, y: 0, zoom: 1 }

const LARGEST_ZOOM = 5

/** The smallest size at which a photo fills the frame. */
export const getSizeToFillFrame = (photo: PictureSize, frame: PictureSize): PictureSize => {
  const scale = Math.max(frame.width / photo.width, frame.height / photo.height)
  return { width: photo.width * scale, height: photo.height * scale }
}

const between = (lowest: number, value: number, highest: number) => {
  'worklet'
  return Math.min(highest, Math.max(lowest, value))
}

/** Moves a photo back if a part of the frame would be empty. */
export const keepPhotoInFrame = (
  { x, y, zoom }: CropPosition,
  photo: PictureSize,
  frame: PictureSize,
): CropPosition => {
  'worklet'
  const roomX = Math.max(0, photo.width * zoom - frame.width) / 2
  const roomY = Math.max(0, photo.height * zoom - frame.height) / 2
  return { x: between(-roomX, x, roomX), y: between(-roomY, y, roomY), zoom }
}

/** Zooms a photo by the factor `by`, within the allowed range. The point `at` stays at the same position. */
export const zoomAroundPoint = (
  { x, y, zoom }: CropPosition,
  by: number,
  at: { x: number; y: number },
): CropPosition => {
  'worklet'
  const next = between(1, zoom * by, LARGEST_ZOOM)
  const change = next / zoom
  return { x: at.x + (x - at.x) * change, y: at.y + (y - at.y) * change, zoom: next }
}

/** Returns the part of a photo that is visible in the frame. All values are fractions of the photo's size. */
export const getVisiblePhotoPart = ({ x, y, zoom }: CropPosition, photo: PictureSize, frame: PictureSize): CropArea => {
  const width = frame.width / (photo.width * zoom)
  const height = frame.height / (photo.height * zoom)
  return {
    x: 0.5 - width / 2 - x / (photo.width * zoom),
    y: 0.5 - height / 2 - y / (photo.height * zoom),
    width,
    height,
  }
}
