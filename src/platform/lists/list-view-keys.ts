import { useMemo } from 'react'

interface Keyed {
  key: string
}

/** What a list draws, with the key of the view that shows it. */
export const useListViewKeys = <Item extends Keyed>(items: readonly Item[]): { view: string; item: Item }[] =>
  useMemo(() => items.map((item) => ({ view: item.key, item })), [items])
