/**
 * Escapes an id for a path, because the id may come from another person's message. The ids "." and ".." would change
 * the path, so their dots are escaped twice.
 */
const encode = (id: string) => {
  const wellFormed = id.replace(/[\uD800-\uDFFF]/gu, '\uFFFD')
  if (/^\.*$/.test(wellFormed)) return wellFormed.replaceAll('.', '%252E') || '%20'
  return encodeURIComponent(wellFormed)
}

/** Builds the path of a request, and escapes the ids in it: path`/users/${userId}/photos`. It never throws. */
export const path = (texts: TemplateStringsArray, ...ids: string[]) => String.raw({ raw: texts }, ...ids.map(encode))

export type UrlQuery = Record<string, string | number | boolean | undefined>

export const createQueryString = (query: UrlQuery = {}) => {
  const parameters = Object.entries(query).flatMap(([key, value]) =>
    value === undefined ? [] : [`${key}=${encodeURIComponent(value)}`],
  )
  return parameters.length > 0 ? `?${parameters.join('&')}` : ''
}
