import { defer, EMPTY, retryWhen, switchMap } from 'rxjs'
import { fetchToCache, getCachedUrl, getStickerFile, isAnimatedSticker, removeCachedFile } from '@/api/media'
import { retryUntilSuccess } from '@/core/retries'
import { readCachedText } from '@/platform/storage/cached-file'
import type { AnimationDocument } from '@/resources/animations'

/** A sticker that can be rendered: the local URL of a picture, or an animation. */
export type StickerSource = string | AnimationDocument

/** Parsed animations, by sticker. A sticker with a parsed animation appears at once. */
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

/** Removes a sticker from the cache, so that the next `loadSticker` fetches it again. */
export const removeCachedSticker = (sticker: string) => {
  const file = getStickerFile(sticker)
  animations.delete(sticker)
  if (file) removeCachedFile(file)
}

/** Fetches a sticker, such as "pride/flag.png", and emits it. Retries until this succeeds. */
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
