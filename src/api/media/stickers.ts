import { StickerType } from '@/core/enums'
import { apiContext } from '../rest/api-context'
import { path } from '../rest/path'
import type { RemoteFile } from './cached-files'

/** Splits a sticker's name, such as "pack/file". If the pack is empty, the sticker is from the cartoon pack. */
const partsOf = (sticker: string) => {
  const [pack = '', name = ''] = sticker.split('/')
  return { pack: pack || StickerType.Cartoon, name }
}

export const isAnimatedSticker = (sticker: string) => sticker.endsWith('json')

/** Returns the file of a sticker. Undefined if the sticker's name has only a pack. */
export const getStickerFile = (sticker: string): RemoteFile | undefined => {
  const { pack, name } = partsOf(sticker)
  if (!name) return
  return {
    folder: 'stickers',
    name: `${pack}/${name}`,
    url: apiContext.server + path`/images/stickers/tovra/${pack}/${name}`,
    isPublic: true,
  }
}
