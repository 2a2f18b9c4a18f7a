/** What one looks at: where it stands, and the keys of who is before it, there and behind it. */
export interface ScrollAnchor {
  index: number
  around: readonly (string | undefined)[]
}

/**
 * Where it stands now. One of the three may have gone, or have been brought to the other end by news of its own, and takes
 * nobody along: the one in the middle of what they say counts.
 */
export const findFirstVisibleIndex = ({ index, around }: ScrollAnchor, keys: readonly string[]) => {
  const places = around.flatMap((key, place) => {
    const now = key === undefined ? -1 : keys.indexOf(key)
    return now < 0 ? [] : [now + 1 - place]
  })
  return places.sort((one, other) => one - other)[places.length >> 1] ?? index
}
