import { existsSync, globSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { expect, it } from 'vitest'
import { linkPathPrefixes } from '@/navigation/links/link-path-prefixes'

const code = ['app.config.ts', ...globSync('src/**/*.{ts,tsx}')].map((file) => readFileSync(file, 'utf8')).join('\n')
const pages = ['README.md', ...globSync('docs/*.md'), 'tests/phone/README.md']

/** Whether the file of a link exists. If the link contains "#", the file also needs this heading. */
const isThere = (link: string) => {
  const [path = '', heading = ''] = link.split('#')
  const title = heading.replaceAll('-', ' ')
  return existsSync(path) && (!title || readFileSync(path, 'utf8').toLowerCase().includes(`## ${title}\n`))
}

it.each(pages)('the guide %s mentions only files, folders and headings that exist', (page) => {
  const text = readFileSync(page, 'utf8')
  const links = [...text.matchAll(/\]\(([^)]+)\)|src="([^"]+)"/g)].map(([, link, picture]) => link ?? picture ?? '')
  const targets = links.map((link) => (link.startsWith('#') ? page + link : join(dirname(page), link)))
  const folders = [...text.matchAll(/`((?:src|server|artwork|tests|tools)(?:\/[\w./-]*)?)`/g)].map(
    ([, path = '']) => path,
  )
  expect(links.length).toBeGreaterThan(0)
  expect([...targets, ...folders].filter((path) => !isThere(path))).toEqual([])
})

it.each(['docs/architecture.md', 'docs/recipes.md'])(
  'the guide %s mentions only functions and types that exist',
  (page) => {
    const text = readFileSync(page, 'utf8').replace(/```.*?```/gs, '')
    const names = [...text.matchAll(/`(?:[\w.]+\.)?([A-Za-z]+[A-Z]\w*)[^`]*`/g)].map(([, name = '']) => name)
    expect(names.filter((name) => !new RegExp(`\\b${name}\\b`).test(code))).toEqual([])
  },
)

it('docs/phones.md lists all paths in linkPathPrefixes', () => {
  const claims = readFileSync('docs/phones.md', 'utf8').matchAll(/"\/": "\/([\w-]+)\*"/g)
  expect(Array.from(claims, ([, name]) => name)).toEqual(expect.arrayContaining([...linkPathPrefixes]))
})

/** Settings that have no effect on phones yet. The guide needn't mention them. */
const unused = /_(ADS_KIT_CLIENT_ID|CODEPUSH_.*|GOOGLE_API_KEY|SUPPORT_EMAIL)$/

it('docs/phones.md mentions all settings for releases', () => {
  const settings = new Set(code.match(/EXPO_PUBLIC_\w+/g))
  const guide = readFileSync('docs/phones.md', 'utf8')
  expect([...settings].filter((name) => !unused.test(name) && !guide.includes(name))).toEqual([])
})
