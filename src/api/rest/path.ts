/**
 * Ids also come from links and from other people's messages. Each becomes one segment that names nothing else: an empty
 * or dotted one would otherwise vanish on the way, because dots are resolved even when they are escaped once.
 */
const encode = (id: string) => {
  const wellFormed = id.replace(/[\uD800-\uDFFF]/gu, '\uFFFD')
  if (/^\.*$/.test(wellFormed)) return wellFormed.replaceAll('.', '%252E') || '%20'
  return encodeURIComponent(wellFormed)
}

/** The one builder for paths: path`/users/${userId}/photos`. It never fails. */
export const path = (texts: TemplateStringsArray, ...ids: string[]) => String.raw({ raw: texts }, ...ids.map(encode))

export type UrlQuery = Record<string, string | number | boolean | undefined>

export const createQueryString = (query: UrlQuery = {}) => {
  const parameters = Object.entries(query).flatMap(([key, value]) =>
    value === undefined ? [] : [`${key}=${encodeURIComponent(value)}`],
  )
  return parameters.length > 0 ? `?${parameters.join('&')}` : ''
}
