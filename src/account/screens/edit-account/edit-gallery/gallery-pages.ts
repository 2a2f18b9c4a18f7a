import { fillArrayWithUndefined } from '@/core/utilities/lists'

/** The number of tiles on a page: two rows of three. */
const PLACES = 6

/** Splits photos and videos into pages. Empty tiles are undefined. The final page has at least one empty tile. */
export const splitIntoGalleryPages = <Item>(items: readonly Item[]) => {
  const count = Math.floor(items.length / PLACES) + 1
  const places = fillArrayWithUndefined(items, count * PLACES)
  return Array.from({ length: count }, (_, page) => places.slice(page * PLACES, (page + 1) * PLACES))
}
