import { join } from 'node:path'
import sharp, { type Sharp } from 'sharp'
import { palette } from '../../src/resources/theme/palette'
import { drawTotem } from '../creatures/draw-totem'

const SIZE = 1024

/** The background of the application's icon. */
const ground = `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}">
  <defs><radialGradient id="light" cx="50%" cy="38%" r="75%">
    <stop offset="0" stop-color="#a874ff"/><stop offset="1" stop-color="${palette.electricViolet}"/>
  </radialGradient></defs>
  <rect width="100%" height="100%" fill="url(#light)"/>
</svg>`

/** Android's notification icon. Android shows only its shape, in a single colour. */
const silhouette = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24">
  <path fill="#fff" fill-rule="evenodd" d="
    M3.4 2.6 C3.7 1.7 4.8 1.6 5.5 2.2 L9.3 5.4 C11.1 5 12.9 5 14.7 5.4 L18.5 2.2 C19.2 1.6 20.3 1.7 20.6 2.6
    C21.4 5 21.6 7.6 21.2 10 C21.7 11.1 22 12.3 22 13.5 C22 18.7 17.8 22 12 22 C6.2 22 2 18.7 2 13.5
    C2 12.3 2.3 11.1 2.8 10 C2.4 7.6 2.6 5 3.4 2.6 Z
    M8 10.6 a1.7 2.2 0 1 0 0.01 0 Z M16 10.6 a1.7 2.2 0 1 0 0.01 0 Z
    M10.6 16.2 h2.8 c0.5 0 0.7 0.5 0.4 0.9 l-1.3 1.4 c-0.3 0.3 -0.7 0.3 -1 0 l-1.3 -1.4 c-0.3 -0.4 -0.1 -0.9 0.4 -0.9 Z"/>
</svg>`

const totem = (crop: 'avatar' | 'cutout', width: number) =>
  sharp(Buffer.from(drawTotem({ species: 'kittysu', crop })), { density: 300 })
    .resize({ width, height: width, fit: 'inside' })
    .png()
    .toBuffer()

const save = (picture: Sharp, name: string) => picture.png({ palette: true, quality: 95 }).toFile(join(__dirname, name))

/**
 * Creates the files of three pictures: the application's icon, Android's notification icon, and the totem on the splash
 * screen and on Android's icon.
 */
const render = async () => {
  const transparent = {
    create: { width: SIZE, height: SIZE, channels: 4 as const, background: { r: 0, g: 0, b: 0, alpha: 0 } },
  }
  await save(
    sharp(Buffer.from(ground))
      .composite([{ input: await totem('avatar', SIZE), gravity: 'south' }])
      .flatten(),
    'icon.png',
  )
  // Android shows this icon in a size of 24 dp. This is at most 96 pixels.
  await save(sharp(Buffer.from(silhouette), { density: 288 }).resize(96), 'notification.png')
  await save(sharp(transparent).composite([{ input: await totem('cutout', 860) }]), 'foreground.png')
}

render()
