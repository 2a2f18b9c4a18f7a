import { expect, it } from 'vitest'
import { sortedUserMedia } from './sorted-user-media'

const medium = (basename: string, ...tags: string[]) => ({ basename, mediatype: 'image/jpeg', tags })

it.each([
  ['begins with what stands for the person', [medium('a'), medium('b', 'thumbnail'), medium('c')], 'bac'],
  ['shows that only once', [medium('a', 'thumbnail'), medium('b'), medium('a')], 'ab'],
  ['keeps the order without it', [medium('a'), medium(''), medium('b')], 'ab'],
  ['has nothing without media', undefined, ''],
])('%s', (_, media, order) => {
  expect(
    sortedUserMedia(media)
      .map(({ basename }) => basename)
      .join(''),
  ).toBe(order)
})
