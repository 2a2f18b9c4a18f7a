import { fillArrayWithUndefined } from '@/core/utilities/lists'

/** Two rows of three. */
const PLACES = 6

/** The items on pages, with room for at least one more. */
export const splitIntoGalleryPages = <Item>(items: readonly Item[]) => {
  const count = Math.floor(items.length / PLACES) + 1
  const places = fillArrayWithUndefined(items, count * PLACES)
  return Array.from({ length: count }, (_, page) => places.slice(page * PLACES, (page + 1) * PLACES))
}
