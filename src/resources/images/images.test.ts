import { readdirSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { expect, it } from 'vitest'
import { MessageReactionType } from '@/core/enums'
import { images } from '.'

const ASSETS = join(import.meta.dirname, '../assets')
const files = readdirSync(ASSETS, { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('.webp'))

/** Outside a bundle, a picture's reference is the address of its file. */
const fileOf = (picture: unknown) => String(picture).split('/assets/')[1] ?? String(picture)

it('has a file in all densities, or in one when it is soft, behind every name', () => {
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

it('has a picture for every reaction', () => {
  expect(Object.keys(images.MessageReactionsImages).sort()).toEqual(Object.values(MessageReactionType).sort())
})

it('stays small enough to ship', () => {
  const bytes = files.reduce((sum, file) => sum + statSync(join(ASSETS, file)).size, 0)
  expect(bytes).toBeLessThan(3_000_000)
})
