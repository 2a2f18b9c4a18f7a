import { element } from '../dialogs/browser/html-element'
import type * as native from './cut-photo'
import { type Cut, pixelsOf, type Size } from './photo-cut'
import type { PickedMedia } from './picked-media'

const draw = async (uri: string, cut: Cut, largest: Size, type: string): Promise<PickedMedia & Size> => {
  const whole = await createImageBitmap(await (await fetch(uri)).blob())
  const { part, drawn } = pixelsOf(cut, whole, largest)
  const canvas = element('canvas', drawn)
  const { originX, originY, width, height } = part
  canvas.getContext('2d')?.drawImage(whole, originX, originY, width, height, 0, 0, drawn.width, drawn.height)
  whole.close()
  const photo = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, type, 0.9))
  if (!photo) throw new Error('The browser could not draw the photo')
  return { uri: URL.createObjectURL(photo), type: photo.type, fileSize: photo.size, ...drawn }
}

export const cutPhoto: typeof native.cutPhoto = (uri, cut, largest) => draw(uri, cut, largest, 'image/jpeg')

const everything = { x: 0, y: 0, width: 1, height: 1 }
const anySize = { width: Number.POSITIVE_INFINITY, height: Number.POSITIVE_INFINITY }

export const redrawPhoto: typeof native.redrawPhoto = (uri, type) =>
  draw(uri, everything, anySize, type === 'image/png' ? type : 'image/jpeg')
