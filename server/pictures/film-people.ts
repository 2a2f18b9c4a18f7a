import { execFileSync } from 'node:child_process'
import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import sharp from 'sharp'
import { scenarios } from '../scenarios'
import { createWorld } from '../world/world'
import { loadEmojiPicture } from './assets'
import { drawPortrait } from './portrait'

const WIDTH = 480
const HEIGHT = 640
const FRAMES_PER_SECOND = 15
const FRAMES = 3 * FRAMES_PER_SECOND

/** Creates the videos of the invented people with ffmpeg. Run this script only if the people or their videos change. */
const film = async () => {
  const world = createWorld('localhost')
  scenarios.newcomer(world)
  await mkdir('server/pictures/clips', { recursive: true })
  for (const { id, pronouns, media } of world.users.values()) {
    for (const { baseName } of media.filter(({ kind }) => kind === 'videos')) {
      await filmPerson(await drawPortrait(id, pronouns[0] ?? 'they', baseName), baseName)
    }
  }
}

const filmPerson = async (portrait: Buffer, baseName: string) => {
  const folder = await mkdtemp(join(tmpdir(), 'film-'))
  const hand = await sharp(await loadEmojiPicture('waving-hand'))
    .resize(120)
    .png()
    .toBuffer()
  for (let frame = 0; frame < FRAMES; frame++) {
    const turn = (2 * Math.PI * frame) / FRAMES
    const zoom = 1.06 + 0.04 * Math.sin(turn)
    const width = Math.round(WIDTH * zoom)
    const height = Math.round(HEIGHT * zoom)
    const background = { r: 0, g: 0, b: 0, alpha: 0 }
    const waving = await sharp(hand)
      .rotate(18 * Math.sin(3 * turn), { background })
      .toBuffer()
    const picture = await sharp(portrait)
      .resize(width, height)
      .extract({ left: Math.round((width - WIDTH) / 2), top: height - HEIGHT, width: WIDTH, height: HEIGHT })
      .composite([{ input: waving, left: 320, top: 470 }])
      .png()
      .toBuffer()
    await writeFile(join(folder, `${String(frame).padStart(3, '0')}.png`), picture)
  }
  const settings = ['-c:v', 'libx264', '-pix_fmt', 'yuv420p', '-crf', '28', '-movflags', '+faststart']
  const frames = ['-framerate', String(FRAMES_PER_SECOND), '-i', join(folder, '%03d.png')]
  execFileSync('ffmpeg', ['-y', '-loglevel', 'error', ...frames, ...settings, `server/pictures/clips/${baseName}.mp4`])
  await rm(folder, { recursive: true })
}

film().catch((error: unknown) => {
  console.error(error)
  process.exitCode = 1
})
