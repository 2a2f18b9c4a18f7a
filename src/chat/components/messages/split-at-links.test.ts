import { expect, it } from 'vitest'
import { splitAtLinks } from './split-at-links'

it.each([
  ['See https://example.org/a?b=1, or www.example.org.', ['https://example.org/a?b=1', 'www.example.org']],
  ['Example.org. And news.example.com/cake/!', ['Example.org', 'news.example.com/cake/']],
  ['youtu.be/x-1 or example.de?a=b', ['youtu.be/x-1', 'example.de?a=b']],
  ['anna@example.org, anna.com@example.org', []],
  ['At 3.30, e.g. here.Then home.so there, and/or a.b.c', []],
  ['http://10.0.0.1:80/', ['http://10.0.0.1:80/']],
  ['example.org/Orange_(fruit), (see www.example.org/a).', ['example.org/Orange_(fruit)', 'www.example.org/a']],
  ['(https://example.org/Orange_(fruit))', ['https://example.org/Orange_(fruit)']],
  ['“https://example.org/menü”, https://example.org/寿司。', ['https://example.org/menü', 'https://example.org/寿司']],
])('in the text "%s", finds the links %j', (text, links) => {
  const parts = splitAtLinks(text)
  expect(parts.filter((_, place) => place % 2 === 1)).toEqual(links)
  expect(parts.join('')).toBe(text)
})

it.each(['a', 'a.', 'a@', 'a.de', 'www.', 'www.a(', 'http://(', 'a/'])(
  'finds links quickly in a long text that repeats "%s"',
  (word) => {
    const start = performance.now()
    splitAtLinks(word.repeat(100_000))
    expect(performance.now() - start).toBeLessThan(1000)
  },
)
