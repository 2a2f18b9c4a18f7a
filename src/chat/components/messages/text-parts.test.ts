import { expect, it } from 'vitest'
import { textParts } from './text-parts'

it.each([
  ['See https://example.org/a?b=1, or www.example.org.', ['https://example.org/a?b=1', 'www.example.org']],
  ['Example.org. And news.example.com/cake/!', ['Example.org', 'news.example.com/cake/']],
  ['youtu.be/x-1 or example.de?a=b', ['youtu.be/x-1', 'example.de?a=b']],
  ['anna@example.org, anna.com@example.org', []],
  ['At 3.30, e.g. here.Then home.so there, and/or a.b.c', []],
  ['http://10.0.0.1:80/', ['http://10.0.0.1:80/']],
])('finds in "%s" the links %j', (text, links) => {
  const parts = textParts(text)
  expect(parts.filter((_, place) => place % 2 === 1)).toEqual(links)
  expect(parts.join('')).toBe(text)
})
