import { readdirSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { expect, it } from 'vitest'
import { MessageReactionType } from '@/core/enums'
import { images } from '.'

const ASSETS = join(import.meta.dirname, '../assets')
const files = readdirSync(ASSETS, { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('.webp'))

/** Returns the file name of an imported picture. In tests, the import is the URL of the file. */
const fileOf = (picture: unknown) => String(picture).split('/assets/')[1] ?? String(picture)

it('each image has either one file or a file for each of the three pixel densities', () => {
  const pictures = Object.values(images).flatMap((entry) =>
    typeof entry === 'object' ? Object.values(entry) : [entry],
  )
  const shown = new Set(pictures.map(fileOf))

  for (const file of shown) {
    const finer = [2, 3].map((density) => file.replace('.webp', `@${density}x.webp`))
    expect(files).toContain(file)
    expect([0, 2], file).toContain(finer.filter((name) => files.includes(name)).length)
  }
  expect(files.filter((file) => !file.includes('@'))).toHaveLength(shown.size)
})

it('every reaction to a message has a picture', () => {
  expect(Object.keys(images.MessageReactionsImages).sort()).toEqual(Object.values(MessageReactionType).sort())
})

it('all images together stay below 3 MB', () => {
  const bytes = files.reduce((sum, file) => sum + statSync(join(ASSETS, file)).size, 0)
  expect(bytes).toBeLessThan(3_000_000)
})
