import { useMemo, useState } from 'react'
import type * as native from './list-view-keys'

/** Who is drawn already stays in place. New ones take the places of those that went. */
const placesFor = (held: readonly string[], items: readonly { key: string }[]) => {
  const coming = items.filter(({ key }) => !held.includes(key))
  if (coming.length === 0) return held
  const places = held.map((key) => (items.some((item) => item.key === key) ? key : (coming.shift()?.key ?? key)))
  return [...places, ...coming.map(({ key }) => key)]
}

/** Making the elements of a whole card takes a slow browser several frames, changing their texts and pictures few. */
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
