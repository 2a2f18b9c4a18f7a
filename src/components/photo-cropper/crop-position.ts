import type { CropArea, PictureSize } from '@/platform/pictures/crop-area'

/** Where the photo's middle lies, seen from the middle of the frame, and how far it is zoomed in. */
export type CropPosition = { x: number; y: number; zoom: number }

export const initialCropPosition: CropPosition = { x: 0, y: 0, zoom: 1 }

const LARGEST_ZOOM = 5

/** The size in which a photo just fills the frame. */
export const getSizeToFillFrame = (photo: PictureSize, frame: PictureSize): PictureSize => {
  const scale = Math.max(frame.width / photo.width, frame.height / photo.height)
  return { width: photo.width * scale, height: photo.height * scale }
}

const between = (lowest: number, value: number, highest: number) => {
  'worklet'
  return Math.min(highest, Math.max(lowest, value))
}

/** The frame stays filled. In a direction in which the photo can't fill it, the photo stays in the middle. */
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

/** What lies under the fingers stays there. */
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

/** The part of the photo that the frame shows. */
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
