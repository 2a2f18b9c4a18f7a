import { defer, EMPTY, retryWhen, switchMap } from 'rxjs'
import { fetchToCache, getCachedUrl, getStickerFile, isAnimatedSticker, removeCachedFile } from '@/api/media'
import { retryUntilSuccess } from '@/core/retries'
import { readCachedText } from '@/platform/storage/cached-file'
import type { AnimationDocument } from '@/resources/animations'

/** The address of a picture on this phone, or an animation. */
export type StickerSource = string | AnimationDocument

/** Read once, a sticker is there at once wherever it is shown next. */
const animations = new Map<string, AnimationDocument>()

const readAnimation = async (sticker: string, address: string) => {
  const animation: AnimationDocument = JSON.parse(await readCachedText(address))
  if (!animation?.layers) throw new Error('The sticker is no animation')
  animations.set(sticker, animation)
  return animation
}

export const getLoadedSticker = (sticker: string): StickerSource | undefined => {
  const file = getStickerFile(sticker)
  return isAnimatedSticker(sticker) ? animations.get(sticker) : file && getCachedUrl(file)
}

/** Lets the next one who wants to see a sticker fetch it anew. */
export const removeCachedSticker = (sticker: string) => {
  const file = getStickerFile(sticker)
  animations.delete(sticker)
  if (file) removeCachedFile(file)
}

/** Tries until the sticker, "pack/file", is there. A file that can't be read is fetched anew. */
export const loadSticker = (sticker: string) => {
  const file = getStickerFile(sticker)
  return defer(() => (file ? fetchToCache(file) : EMPTY)).pipe(
    switchMap(async (address): Promise<StickerSource> => {
      if (!isAnimatedSticker(sticker)) return address
      return readAnimation(sticker, address).catch((error) => {
        removeCachedSticker(sticker)
        throw error
      })
    }),
    retryWhen(retryUntilSuccess),
  )
}
