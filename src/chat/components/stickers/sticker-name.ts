import { strings } from '@/resources/strings'

/** "rainbow/happy-star.json" is read as "Sticker, happy star". */
export const getStickerName = (sticker: string) => {
  const name = sticker.replace(/^.*\//, '').replace(/\.\w+$/, '')
  return `${strings.sticker}, ${name.replaceAll('-', ' ')}`
}
