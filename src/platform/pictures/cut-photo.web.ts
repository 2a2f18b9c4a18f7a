import { element } from '../dialogs/browser/html-element'
import type * as native from './cut-photo'
import { pixelsOf } from './photo-cut'

export const cutPhoto: typeof native.cutPhoto = async (uri, cut, largest) => {
  const whole = await createImageBitmap(await (await fetch(uri)).blob())
  const { part, drawn } = pixelsOf(cut, whole, largest)
  const canvas = element('canvas', drawn)
  const { originX, originY, width, height } = part
  canvas.getContext('2d')?.drawImage(whole, originX, originY, width, height, 0, 0, drawn.width, drawn.height)
  whole.close()
  const photo = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.9))
  if (!photo) throw new Error('The browser could not draw the photo')
  return { uri: URL.createObjectURL(photo), type: photo.type, fileSize: photo.size }
}
