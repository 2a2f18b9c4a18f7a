import { HttpError } from '../requests/http-error'
import type { StoredFile } from '../world/world'

const SIZE = /(?:\.(?:x|(\d+(?:\.\d+)?)x(\d+(?:\.\d+)?)))?(\.thumb-fd)?(\.gallery)?$/
const LARGEST = 4096

interface PictureSize {
  width?: number
  height?: number
  isAroundFace: boolean
  isWhole: boolean
}

const pixels = (text?: string) => (text ? Math.min(LARGEST, Math.max(1, Math.round(Number(text)))) : undefined)

/** Splits a name such as "p77a.375x812.thumb-fd": the picture "p77a", 375 × 812 pixels, cropped around the face. */
export const parsePictureName = (name: string): { baseName: string; size: PictureSize } => {
  const [suffix = '', width, height, face, gallery] = SIZE.exec(name) ?? []
  return {
    baseName: name.slice(0, name.length - suffix.length),
    size: { width: pixels(width), height: pixels(height), isAroundFace: Boolean(face), isWhole: Boolean(gallery) },
  }
}

export const resizePicture = async (file: StoredFile, { width, height, isAroundFace, isWhole }: PictureSize) => {
  if (!width || !height) return file
  const { default: sharp } = await import('sharp')
  const bytes = await sharp(file.bytes)
    .rotate()
    .resize(width, height, {
      fit: isWhole ? 'inside' : 'cover',
      position: isAroundFace ? sharp.strategy.attention : 'centre',
    })
    .webp({ quality: 82, effort: 1 })
    .toBuffer()
    .catch(() => {
      throw new HttpError(404, 'The picture is unreadable')
    })
  return { mediaType: 'image/webp', bytes: new Uint8Array(bytes) }
}
