import { readFile } from 'node:fs/promises'
import { join } from 'node:path'

// Uses `__dirname`, because the browser tests load this file as CommonJS, which has no `import.meta`.
export const loadEmojiPicture = (name: string) => readFile(join(__dirname, 'emoji', `${name}.webp`))
export const loadVideoClip = (baseName: string) => readFile(join(__dirname, 'clips', `${baseName}.mp4`))
