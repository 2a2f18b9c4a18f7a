const SHOWN = 10

/** The first tags that contain what was typed. */
export const findMatchingTags = (query: string, tags: readonly string[]) => {
  const wanted = query.toLowerCase()
  return tags.filter((tag) => tag.toLowerCase().includes(wanted)).slice(0, SHOWN)
}
