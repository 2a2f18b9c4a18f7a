import { expect, it } from 'vitest'
import { sortedUserMedia } from './sorted-user-media'

const medium = (basename: string, ...tags: string[]) => ({ basename, mediatype: 'image/jpeg', tags })

it.each([
  ['the second photo is the profile picture', [medium('a'), medium('b', 'thumbnail'), medium('c')], 'bac'],
  ['the profile picture is in the list twice', [medium('a', 'thumbnail'), medium('b'), medium('a')], 'ab'],
  ['no photo is the profile picture', [medium('a'), medium(''), medium('b')], 'ab'],
  ['the person has no photos', undefined, ''],
])("returns a person's photos in the right order if %s", (_, media, order) => {
  expect(
    sortedUserMedia(media)
      .map(({ basename }) => basename)
      .join(''),
  ).toBe(order)
})
