/// <reference types="vite/types/importMeta.d.ts" />
import { posix } from 'node:path'
import { expect, it } from 'vitest'

const code = import.meta.glob<string>('../src/**/*.{ts,tsx}', { query: '?raw', import: 'default', eager: true })

/** What loads after the first text: most of our own code, and libraries that the first screen doesn't need. */
const later = [
  /^@\/(core\/context|hooks|resources\/(animations|catalogues\/(?!quiz-questions).*))$/,
  /^(react-native-(reanimated|gesture-handler|svg)|expo-(image|video)|lottie-.*|@react-navigation\/bottom-tabs|@shopify\/.*)$/,
]

const endings = ['.web.ts', '.web.tsx', '.ts', '.tsx', '/index.ts']
const fileOf = (name: string) => endings.map((ending) => `../src/${name}${ending}`).find((file) => file in code)

/** Without `import()` and types: these don't load anything by themselves. */
const importsOf = (file: string) =>
  [...(code[file] ?? '').matchAll(/^(?:import|export|\}) (?!type ).*?'([^']+)'$/gm)].map(([, name = '']) =>
    name.startsWith('.') ? `@/${posix.join(posix.dirname(file.replace('../src/', '')), name)}` : name,
  )

it('the first text waits for nothing that it doesn’t need', () => {
  const ways: string[][] = [['@/app/main']]
  const seen = new Set(ways.flat())
  for (const way of ways) {
    const file = fileOf(way.at(-1)?.replace('@/', '') ?? '')
    if (!file || later.some((pattern) => pattern.test(way.at(-1) ?? ''))) continue
    for (const name of importsOf(file).filter((imported) => !seen.has(imported))) {
      seen.add(name)
      ways.push([...way, name])
    }
  }
  expect(ways.length).toBeGreaterThan(100)
  expect(
    ways.filter((way) => later.some((pattern) => pattern.test(way.at(-1) ?? ''))).map((way) => way.join(' > ')),
  ).toEqual([])
})
