import { strings } from '@/resources/strings'

/** The name of a sticker for screen readers: "Sticker, happy star" for "rainbow/happy-star.json". */
export const getStickerName = (sticker: string) => {
  const name = sticker.replace(/^.*\//, '').replace(/\.\w+$/, '')
  return `${strings.sticker}, ${name.replaceAll('-', ' ')}`
}
