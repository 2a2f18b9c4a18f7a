import {
  catchError,
  defer,
  filter,
  map,
  type Observable,
  of,
  type PartialObserver,
  Subject,
  tap,
  throwError,
  timeout,
} from 'rxjs'
import { AjaxError, ajax } from 'rxjs/ajax'
import { addHttpScheme } from '@/core/hosts'
import { updateServerDate } from '@/core/server-time'
import { parseIfJson } from '@/core/utilities/parse-if-json'
import { markUrgentRequest } from '@/platform/network/network-use'
import { getSendableHeaders } from '@/platform/network/sendable-headers'
import { apiContext } from './api-context'
import { createQueryString, type UrlQuery } from './path'

export type HttpMethod = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'

export interface UploadRequest {
  body: FormData
  progressSubscriber?: PartialObserver<{ loaded: number; total: number }>
}

/**
 * The receiver of a request: the host in `at`, or the API host if `at` is undefined. Only the API host gets the session
 * token.
 */
type Receiver =
  | { at?: undefined; headers?: Record<string, string> }
  | { at: { host: string; authorization?: string }; headers?: undefined }

export type RestRequest = Receiver & {
  to: string
  query?: UrlQuery
  progressSubscriber?: UploadRequest['progressSubscriber']
  body?: unknown
  /** Whether the caller checks the status itself. If true, an error status doesn't throw. */
  anyStatus?: boolean
}

export interface RawResponse {
  status: number
  text: string
  xhr: Pick<XMLHttpRequest, 'getResponseHeader'>
}

/**
 * The error of a failed request. `status` is undefined if our server hasn't responded. The request isn't part of the
 * error, because it contains credentials.
 */
export class RestError extends Error {
  override name = 'RestError'

  constructor(
    message: string,
    readonly status?: number,
    readonly response?: unknown,
  ) {
    super(message)
  }
}

/** Parses JSON. An empty text gives undefined. */
export const parseJson = (text: string) => (text === '' ? undefined : JSON.parse(text))

/**
 * Throws if the response is an HTML page. Such a page isn't from our server. It may be the sign-in page of a public
 * network, for example.
 */
const failIfPage = (response: unknown) => {
  if (typeof response === 'string' && /^\s*</.test(response)) throw new RestError('Somebody else has answered')
}

const failureOf = (error: unknown) => {
  if (error instanceof RestError) return error
  if (!(error instanceof AjaxError && error.status)) return new RestError('The server gave no answer')
  const response = parseIfJson(error.response)
  return new RestError(response?.message || `The server answered with status ${error.status}`, error.status, response)
}

const headersOf = (method: HttpMethod, { at, headers, body }: RestRequest): Record<string, string> => {
  if (headers) return headers
  // The platform sets the content type of forms.
  const hasJson = method !== 'GET' && !(body instanceof FormData)
  if (!at) return hasJson ? apiContext.patchHeaders : apiContext.authHeaders
  return { authorization: at.authorization ?? '', 'content-type': hasJson ? 'application/json' : '' }
}

/** Emits when a request with the session token gets the status 401. The session may have ended in this case. */
export const unauthorizedResponse$ = new Subject<void>()

/**
 * In ms. A request fails if it has no response after this time. Uploads and file downloads don't fail while they make
 * progress.
 */
export const REQUEST_TIMEOUT = 60_000

/**
 * In ms. A GET request without a response is sent once more after at least this time, because the first request may be
 * lost.
 */
const READ_PATIENCE = 8000

/** In ms. How long the previous successful GET request took. */
let lastWait = 0

/**
 * In ms. How long to wait before a GET request is sent once more. The time is longer on a slow connection, because the
 * response may only be late.
 */
const readPatience = () => Math.max(READ_PATIENCE, 3 * lastWait)

/** Returns a stream that sends the request when it gets a subscriber. All requests of `api` use this function. */
export const sendRequest = (method: HttpMethod, request: RestRequest): Observable<RawResponse> => {
  const { at, to, query, body, progressSubscriber, anyStatus } = request
  const headers = getSendableHeaders(headersOf(method, request))
  const carriesSession = headers.authorization === apiContext.authHeaders.authorization

  const answer$ = ajax<string>({
    method,
    url: (at ? addHttpScheme(at.host) : apiContext.server) + to + createQueryString(query),
    headers,
    body: typeof body === 'string' ? JSON.stringify(body) : body,
    progressSubscriber,
    includeUploadProgress: body instanceof FormData,
    responseType: 'text',
    crossDomain: true,
  })
  const timed$ = defer(() => {
    const sentAt = Date.now()
    return answer$.pipe(
      tap({
        next: ({ response, xhr }) => {
          if (method === 'GET') lastWait = Date.now() - sentAt
          if (at) return
          failIfPage(response)
          updateServerDate(xhr.getResponseHeader('Date'), sentAt)
        },
        error: ({ response }) => at || failIfPage(response),
      }),
    )
  })

  const tried$ = method === 'GET' ? timed$.pipe(timeout({ first: readPatience(), with: () => timed$ })) : timed$

  return markUrgentRequest(tried$).pipe(
    timeout({ each: REQUEST_TIMEOUT }),
    tap({ error: ({ status }) => carriesSession && status === 401 && unauthorizedResponse$.next() }),
    filter(({ type }) => type === 'download_load'),
    map(({ status, response, xhr }) => ({ status, text: response, xhr })),
    catchError((error) =>
      anyStatus && error instanceof AjaxError && error.status
        ? of({ status: error.status, text: error.response, xhr: error.xhr })
        : throwError(() => failureOf(error)),
    ),
  )
}
