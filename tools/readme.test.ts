import { existsSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { expect, it } from 'vitest'
import { linkNames } from '@/navigation/links/link-names'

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
  expect(Array.from(claims, ([, name]) => name)).toEqual(expect.arrayContaining([...linkNames]))
})
