import { existsSync, globSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { expect, it } from 'vitest'
import { linkPathPrefixes } from '@/navigation/links/link-path-prefixes'

/** Also the heading to which it leads. */
const isThere = (link: string) => {
  const [path = '', heading = ''] = link.split('#')
  const title = heading.replaceAll('-', ' ')
  return existsSync(path) && (!title || readFileSync(path, 'utf8').toLowerCase().includes(`## ${title}\n`))
}

it.each(['README.md', 'docs/phones.md'])('%s names only files and folders that exist', (page) => {
  const text = readFileSync(page, 'utf8')
  const links = [...text.matchAll(/\]\(([^)]+)\)/g)].map(([, path = '']) => join(dirname(page), path))
  const folders = [...text.matchAll(/`((?:src|server|artwork|tests|tools)\/?[\w./-]*)`/g)].map(([, path = '']) => path)
  const missing = [...links, ...folders].filter((path) => !isThere(path))
  expect(links.length).toBeGreaterThan(0)
  expect(missing).toEqual([])
})

it('the file for web hosts claims all links for iPhones', () => {
  const claims = readFileSync('docs/phones.md', 'utf8').matchAll(/"\/": "\/([\w-]+)\*"/g)
  expect(Array.from(claims, ([, name]) => name)).toEqual(expect.arrayContaining([...linkPathPrefixes]))
})

/** The configuration holds them, and nothing uses them yet. */
const unused = /_(ADS_KIT_CLIENT_ID|CODEPUSH_.*|GOOGLE_API_KEY|SUPPORT_EMAIL)$/

it('whoever releases the application finds all its settings', () => {
  const code = ['app.config.ts', ...globSync('src/**/*.{ts,tsx}')].map((file) => readFileSync(file, 'utf8')).join('\n')
  const settings = new Set(code.match(/EXPO_PUBLIC_\w+/g))
  const guide = readFileSync('docs/phones.md', 'utf8')
  expect([...settings].filter((name) => !unused.test(name) && !guide.includes(name))).toEqual([])
})
