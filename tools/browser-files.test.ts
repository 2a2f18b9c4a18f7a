/// <reference types="vite/types/importMeta.d.ts" />
import { posix } from 'node:path'
import { expect, it } from 'vitest'

const code = import.meta.glob<string>('../src/**/*.{ts,tsx}', { query: '?raw', import: 'default', eager: true })

/** All files that the application is made of, where the bundler looks for these endings. */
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

it('what never reaches a phone is a .web file or in a folder named browser', () => {
  const endings = ['.ts', '.tsx', '/index.ts']
  const onPhones = filesWith(endings)
  const inBrowsers = filesWith(['.web.ts', '.web.tsx', ...endings])
  const isMarked = (file: string) => /\.web\.|\/browser\//.test(file)
  expect(onPhones.size).toBeGreaterThan(1000)
  expect([...inBrowsers].filter((file) => !onPhones.has(file) && !isMarked(file))).toEqual([])
  expect([...onPhones].filter(isMarked)).toEqual([])
})
