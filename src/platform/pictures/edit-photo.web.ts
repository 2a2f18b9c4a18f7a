import { createHtmlElement } from '../dialogs/browser/create-html-element'
import { type CropArea, getCropPixels, type PictureSize } from './crop-area'
import type * as native from './edit-photo'
import type { PickedMedia } from './picked-media'

const draw = async (
  uri: string,
  cut: CropArea,
  largest: PictureSize,
  type: string,
): Promise<PickedMedia & PictureSize> => {
  const whole = await createImageBitmap(await (await fetch(uri)).blob())
  const { part, drawn } = getCropPixels(cut, whole, largest)
  const canvas = createHtmlElement('canvas', drawn)
  const { originX, originY, width, height } = part
  canvas.getContext('2d')?.drawImage(whole, originX, originY, width, height, 0, 0, drawn.width, drawn.height)
  whole.close()
  const photo = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, type, 0.9))
  if (!photo) throw new Error('The browser could not draw the photo')
  return { uri: URL.createObjectURL(photo), type: photo.type, fileSize: photo.size, ...drawn }
}

export const saveCroppedPhoto: typeof native.saveCroppedPhoto = (uri, cut, largest) =>
  draw(uri, cut, largest, 'image/jpeg')

const everything = { x: 0, y: 0, width: 1, height: 1 }
const anySize = { width: Number.POSITIVE_INFINITY, height: Number.POSITIVE_INFINITY }

export const removePhotoMetadata: typeof native.removePhotoMetadata = (uri, type) =>
  draw(uri, everything, anySize, type === 'image/png' ? type : 'image/jpeg')
