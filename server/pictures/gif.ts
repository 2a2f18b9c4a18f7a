import { loadEmojiPicture } from './assets'

const FRAMES = 10

/** Draws an animated GIF in which an emoji jumps. `size` is its width in pixels. */
export const drawGif = async (emoji: string, size: number): Promise<Buffer> => {
  const { default: sharp } = await import('sharp')
  const large = Math.round(size * 0.62)
  const picture = await sharp(await loadEmojiPicture(emoji))
    .resize(large)
    .png()
    .toBuffer()
  const frames = await Promise.all(
    Array.from({ length: FRAMES }, async (_, frame) => {
      const phase = Math.sin((Math.PI * frame) / FRAMES)
      const hue = `hsl(${(frame * 360) / FRAMES}, 80%, 85%)`
      const ground = `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}"><rect width="100%" height="100%" fill="${hue}"/></svg>`
      return sharp(Buffer.from(ground))
        .composite([
          {
            input: picture,
            left: Math.round((size - large) / 2),
            top: Math.round((size - large) * (0.85 - phase * 0.7)),
          },
        ])
        .png()
        .toBuffer()
    }),
  )
  return sharp(frames, { join: { animated: true } })
    .gif({ delay: Array.from({ length: FRAMES }, () => 80), loop: 0 })
    .toBuffer()
}
