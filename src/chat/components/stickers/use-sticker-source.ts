import { useEffect, useState } from 'react'
import { forgetSticker, knownSticker, readSticker, type StickerSource } from './read-sticker'

/**
 * What shows a sticker, "pack/file"; nothing until it is there. Whoever can't show the picture says so, and it is fetched
 * once more.
 */
export const useStickerSource = (sticker: string) => {
  const [found, setFound] = useState<{ sticker: string; source?: StickerSource }>()
  const [damaged, setDamaged] = useState<string>()
  const isDamaged = damaged === sticker
  const source = found?.sticker === sticker ? found.source : knownSticker(sticker)

  useEffect(() => {
    if (isDamaged) {
      forgetSticker(sticker)
      setFound({ sticker })
    } else if (knownSticker(sticker)) return
    const reading = readSticker(sticker).subscribe((read) => setFound({ sticker, source: read }))
    return () => reading.unsubscribe()
  }, [sticker, isDamaged])

  return { source, reportDamage: () => setDamaged(sticker) }
}
