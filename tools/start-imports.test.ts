/// <reference types="vite/types/importMeta.d.ts" />
import { posix } from 'node:path'
import { expect, it } from 'vitest'

const code = import.meta.glob<string>('../src/**/*.{ts,tsx}', { query: '?raw', import: 'default', eager: true })

/** Of libraries, the first text waits for these only. */
const libraries =
  /^(react|react-native|react-native-(safe-area-context|teleport)|@react-navigation\/(native|stack|elements)|expo|expo-linear-gradient|@expo-google-fonts\/.*|rxjs|rxjs\/.*|fast-deep-equal|idb-keyval|stacktrace-parser)$/

/** Of our own code, it doesn't wait for what gathers everything of its kind. */
const gathered = /^@\/(context|hooks|resources\/(animations|images|strings|catalogues\/(?!quiz-questions).*))$/

const isNeeded = (name: string) => (name.startsWith('@/') ? !gathered.test(name) : libraries.test(name))

const endings = ['.web.ts', '.web.tsx', '.ts', '.tsx', '/index.ts']
const fileOf = (name: string) =>
  endings.map((ending) => `../src/${name.slice(2)}${ending}`).find((file) => file in code)

/** Types load nothing, and `import()` loads when it is called. */
const importsOf = (file: string) =>
  [
    ...(code[file] ?? '').matchAll(/^(?:import (?!type )|export (?!type )[{*]|\} from )(?:[^']*? from )?'([^']+)'/gm),
  ].map(([, name = '']) => (name.startsWith('.') ? `@/${posix.join(posix.dirname(file.slice(7)), name)}` : name))

/** What begins to load with this file, each name by the way that leads to it. */
const waysFrom = (start: string, isFollowed: (name: string) => boolean) => {
  const ways = [[start]]
  const seen = new Set(ways.flat())
  for (const way of ways) {
    const name = way.at(-1) ?? ''
    if (!isFollowed(name)) continue
    for (const imported of importsOf(fileOf(name) ?? '')) {
      if (!seen.has(imported)) ways.push([...way, imported])
      seen.add(imported)
    }
  }
  return ways
}

it('the first text waits for nothing that it doesn’t need', () => {
  const ways = waysFrom('@/app/main', isNeeded)
  expect(ways.length).toBeGreaterThan(100)
  expect(ways.filter((way) => !isNeeded(way.at(-1) ?? '')).map((way) => way.join(' > '))).toEqual([])
})

it('the first card doesn’t wait for the large library that moves things', () => {
  const ways = waysFrom('@/app/stacks/signed-in-stack', () => true)
  expect(ways.length).toBeGreaterThan(400)
  expect(ways.filter((way) => /reanimated|worklets/.test(way.at(-1) ?? '')).map((way) => way.join(' > '))).toEqual([])
})
