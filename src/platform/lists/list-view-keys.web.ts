import { useMemo, useState } from 'react'
import type * as native from './list-view-keys'

/**
 * Returns the key of the item in each view. Rendered items keep their view. New items get the views of removed items.
 */
const placesFor = (held: readonly string[], items: readonly { key: string }[]) => {
  const coming = items.filter(({ key }) => !held.includes(key))
  if (coming.length === 0) return held
  const places = held.map((key) => (items.some((item) => item.key === key) ? key : (coming.shift()?.key ?? key)))
  return [...places, ...coming.map(({ key }) => key)]
}

/** Shows new items in the views of removed items. Slow browsers update a view faster than they create one. */
export const useListViewKeys: typeof native.useListViewKeys = (items) => {
  const [held, setHeld] = useState<readonly string[]>([])
  const places = useMemo(() => placesFor(held, items), [held, items])
  if (places !== held) setHeld(places)

  return useMemo(
    () =>
      places.flatMap((key, place) => {
        const item = items.find((candidate) => candidate.key === key)
        return item ? { view: String(place), item } : []
      }),
    [places, items],
  )
}
