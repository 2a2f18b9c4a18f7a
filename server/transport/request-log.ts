export interface LoggedRequest {
  method: string
  /** Name of the service: "api", "api3", "push" … and "" for the application's own pages. */
  host: string
  path: string
  query: Record<string, string>
  body: unknown
  headers: Record<string, string>
  /** Missing until the request is answered. */
  status?: number
  /** Id of the signed-in user who sent it. */
  user?: string
}

/** What isn't named matches everything. A text has to be equal. */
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
  /** Oldest first. */
  all: LoggedRequest[]
  /** All that match, oldest first. */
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

/** Headers as logged. Of the credentials only the scheme is kept. */
export const getLoggableHeaders = (headers: Headers): Record<string, string> => {
  const kept = Object.fromEntries(headers)
  if (kept.authorization) kept.authorization = kept.authorization.split(' ')[0] ?? ''
  return kept
}
