import { join } from 'node:path'
import sharp, { type Sharp } from 'sharp'
import { palette } from '../../src/resources/theme/palette'
import { drawTotem } from '../creatures/draw-totem'

const SIZE = 1024

/** Soft light from above, as on the first screen. */
const ground = `<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}">
  <defs><radialGradient id="light" cx="50%" cy="38%" r="75%">
    <stop offset="0" stop-color="#a874ff"/><stop offset="1" stop-color="${palette.electricViolet}"/>
  </radialGradient></defs>
  <rect width="100%" height="100%" fill="url(#light)"/>
</svg>`

const totem = (crop: 'avatar' | 'cutout', width: number) =>
  sharp(Buffer.from(drawTotem({ species: 'kittysu', crop })), { density: 300 })
    .resize({ width, height: width, fit: 'inside' })
    .png()
    .toBuffer()

const save = (picture: Sharp, name: string) => picture.png({ palette: true, quality: 95 }).toFile(join(__dirname, name))

/** The icon on the phone, its movable half on Android, the picture while the phone loads the application. */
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
  await save(sharp(transparent).composite([{ input: await totem('cutout', 860) }]), 'foreground.png')
}

render()
