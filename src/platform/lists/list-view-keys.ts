import { useMemo } from 'react'

interface Keyed {
  key: string
}

/**
 * Returns the items of a list, each with the React key for its view. In browsers, new items reuse the views of removed
 * ones.
 */
export const useListViewKeys = <Item extends Keyed>(items: readonly Item[]): { view: string; item: Item }[] =>
  useMemo(() => items.map((item) => ({ view: item.key, item })), [items])
