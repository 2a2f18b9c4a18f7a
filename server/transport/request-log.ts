export interface LoggedRequest {
  method: string
  /** The name of the service, such as "api3" or "push". Empty for requests to the web build. */
  host: string
  path: string
  query: Record<string, string>
  body: unknown
  headers: Record<string, string>
  /** The HTTP status of the response. Undefined before the server has responded, and for WebSockets. */
  status?: number
  /** The id of the signed-in user who sent the request. */
  user?: string
}

/** Selects requests by their fields. If a field is missing, any value matches. A string matches only an equal value. */
export interface RequestFilter {
  method?: string
  host?: string | RegExp
  path?: string | RegExp
}

const fits = (wanted: string | RegExp | undefined, value: string) =>
  wanted === undefined || (typeof wanted === 'string' ? wanted === value : new RegExp(wanted).test(value))

export const fitsRequestFilter = (match: RequestFilter, request: LoggedRequest): boolean =>
  fits(match.method, request.method) && fits(match.host, request.host) && fits(match.path, request.path)

export interface RequestLog {
  /** All logged requests, oldest first. */
  all: LoggedRequest[]
  /** Returns the requests that match, oldest first. */
  find(match: RequestFilter): LoggedRequest[]
  clear(): void
}

export const createRequestLog = (): RequestLog => {
  const all: LoggedRequest[] = []
  return {
    all,
    find: (match) => all.filter((request) => fitsRequestFilter(match, request)),
    clear: () => {
      all.length = 0
    },
  }
}

/** Returns the headers for the log. The authorization header keeps only its first word, such as "Token". */
export const getLoggableHeaders = (headers: Headers): Record<string, string> => {
  const kept = Object.fromEntries(headers)
  if (kept.authorization) kept.authorization = kept.authorization.split(' ')[0] ?? ''
  return kept
}
