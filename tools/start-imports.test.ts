/// <reference types="vite/types/importMeta.d.ts" />
import { posix } from 'node:path'
import { expect, it } from 'vitest'

const code = import.meta.glob<string>('../src/**/*.{ts,tsx}', { query: '?raw', import: 'default', eager: true })

/** Only these libraries may load before the first text is visible. */
const libraries =
  /^(react|react-native|react-native-(safe-area-context|teleport)|@react-navigation\/(native|stack|elements)|expo|expo-linear-gradient|@expo-google-fonts\/.*|rxjs|rxjs\/.*|fast-deep-equal|idb-keyval|stacktrace-parser)$/

/**
 * Most catalogues, and modules that import everything of one kind, such as all strings. They must not load before the
 * first text is visible.
 */
const gathered = /^@\/(context|hooks|resources\/(animations|images|strings|catalogues\/(?!quiz-questions).*))$/

const isNeeded = (name: string) => (name.startsWith('@/') ? !gathered.test(name) : libraries.test(name))

const endings = ['.web.ts', '.web.tsx', '.ts', '.tsx', '/index.ts']
const fileOf = (name: string) =>
  endings.map((ending) => `../src/${name.slice(2)}${ending}`).find((file) => file in code)

/** Returns the modules that a file imports at once. Imports of types and `import()` don't count. */
const importsOf = (file: string) =>
  [
    ...(code[file] ?? '').matchAll(/^(?:import (?!type )|export (?!type )[{*]|\} from )(?:[^']*? from )?'([^']+)'/gm),
  ].map(([, name = '']) => (name.startsWith('.') ? `@/${posix.join(posix.dirname(file.slice(7)), name)}` : name))

/**
 * Returns the modules that `start` loads directly or indirectly, without the imports of modules that aren't followed.
 * Each result is a list of imports from `start` to the module.
 */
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

it('only the allowed libraries and modules load before the first text is visible', () => {
  const ways = waysFrom('@/app/main', isNeeded)
  expect(ways.length).toBeGreaterThan(100)
  expect(ways.filter((way) => !isNeeded(way.at(-1) ?? '')).map((way) => way.join(' > '))).toEqual([])
})

it('the feed opens before the animation library Reanimated is loaded', () => {
  const ways = waysFrom('@/app/stacks/signed-in-stack', () => true)
  expect(ways.length).toBeGreaterThan(400)
  expect(ways.filter((way) => /reanimated|worklets/.test(way.at(-1) ?? '')).map((way) => way.join(' > '))).toEqual([])
})
