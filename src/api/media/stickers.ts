import { StickerType } from '@/core/enums'
import { apiContext } from '../rest/api-context'
import { path } from '../rest/path'
import type { RemoteFile } from './cached-files'

/** A sticker is named "pack/file". Equal file names may stand in two packs. */
const partsOf = (sticker: string) => {
  const [pack = '', name = ''] = sticker.split('/')
  return { pack: pack || StickerType.Cartoon, name }
}

export const isAnimatedSticker = (sticker: string) => sticker.endsWith('json')

/** Nothing when the name is incomplete. */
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
