import { useEffect, useState } from 'react'
import { getLoadedSticker, loadSticker, removeCachedSticker, type StickerSource } from './load-sticker'

/**
 * Returns the source of a sticker, such as "pride/flag.png". The source is undefined until it is loaded. If the picture
 * can't be rendered, call `reportDamage` to fetch it once more.
 */
export const useStickerSource = (sticker: string) => {
  const [found, setFound] = useState<{ sticker: string; source?: StickerSource }>()
  const [damaged, setDamaged] = useState<string>()
  const isDamaged = damaged === sticker
  const source = found?.sticker === sticker ? found.source : getLoadedSticker(sticker)

  useEffect(() => {
    if (isDamaged) {
      removeCachedSticker(sticker)
      setFound({ sticker })
    } else if (getLoadedSticker(sticker)) return
    const reading = loadSticker(sticker).subscribe((read) => setFound({ sticker, source: read }))
    return () => reading.unsubscribe()
  }, [sticker, isDamaged])

  return { source, reportDamage: () => setDamaged(sticker) }
}
