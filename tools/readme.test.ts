import { existsSync, readFileSync } from 'node:fs'
import { expect, it } from 'vitest'

it('the README names only files and folders that exist', () => {
  const text = readFileSync('README.md', 'utf8')
  const links = [...text.matchAll(/\]\(([^)]+)\)/g)].map(([, path]) => path)
  const folders = [...text.matchAll(/`((?:src|server|artwork|tests|tools)\/?[\w./-]*)`/g)].map(([, path]) => path)
  const missing = [...links, ...folders].filter((path) => path && !existsSync(path))
  expect(links.length).toBeGreaterThan(5)
  expect(missing).toEqual([])
})
