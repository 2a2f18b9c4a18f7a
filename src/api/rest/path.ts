const encode = (id: string) => {
  // Dots are resolved even when they are escaped, and servers join what stands around an empty segment.
  if (['', '.', '..'].includes(id)) throw new Error(`"${id}" can't stand in a path`)
  return encodeURIComponent(id)
}

/**
 * Builds the path of a resource: path`/users/${userId}/photos`. Ids also come from links and from other people's
 * messages; none of them can lead to another resource.
 */
export const path = (texts: TemplateStringsArray, ...ids: string[]) => String.raw({ raw: texts }, ...ids.map(encode))

export type Query = Record<string, string | number | boolean | undefined>

export const queryText = (query: Query = {}) => {
  const parameters = Object.entries(query).flatMap(([key, value]) =>
    value === undefined ? [] : [`${key}=${encodeURIComponent(value)}`],
  )
  return parameters.length > 0 ? `?${parameters.join('&')}` : ''
}
