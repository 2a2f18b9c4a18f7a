const SHOWN = 10

/** Returns interests that contain the typed text, up to a maximum number. */
export const findMatchingTags = (query: string, tags: readonly string[]) => {
  const wanted = query.toLowerCase()
  return tags.filter((tag) => tag.toLowerCase().includes(wanted)).slice(0, SHOWN)
}
