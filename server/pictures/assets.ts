import { readFile } from 'node:fs/promises'
import { join } from 'node:path'

// Not `import.meta`: the browser tests load this as CommonJS.
export const loadEmojiPicture = (name: string) => readFile(join(__dirname, 'emoji', `${name}.webp`))
export const loadVideoClip = (baseName: string) => readFile(join(__dirname, 'clips', `${baseName}.mp4`))
