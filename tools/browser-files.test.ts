/// <reference types="vite/types/importMeta.d.ts" />
import { posix } from 'node:path'
import { expect, it } from 'vitest'

const code = import.meta.glob<string>('../src/**/*.{ts,tsx}', { query: '?raw', import: 'default', eager: true })

/** Returns the files of `src` that the bundler would put into the application. It tries these endings in this order. */
const filesWith = (endings: string[]) => {
  const files = new Set(['../src/app/main.tsx'])
  for (const file of files) {
    for (const [, name = ''] of (code[file] ?? '').matchAll(/\b(?:from |import |import\()'([^']+)'/g)) {
      const path = name.startsWith('.') ? posix.join(posix.dirname(file), name) : name.replace('@/', '../src/')
      const found = endings.map((ending) => path + ending).find((candidate) => candidate in code)
      if (found) files.add(found)
    }
  }
  return files
}

it('files for browsers have .web in their name or are in a browser folder', () => {
  const endings = ['.ts', '.tsx', '/index.ts']
  const onPhones = filesWith(endings)
  const inBrowsers = filesWith(['.web.ts', '.web.tsx', ...endings])
  const isMarked = (file: string) => /\.web\.|\/browser\//.test(file)
  expect(onPhones.size).toBeGreaterThan(1000)
  expect([...inBrowsers].filter((file) => !onPhones.has(file) && !isMarked(file))).toEqual([])
  expect([...onPhones].filter(isMarked)).toEqual([])
})
