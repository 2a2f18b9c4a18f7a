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

/** Who is asked: the REST API, or another host, which gets a credential of its own and never the session. */
type Receiver =
  | { at?: undefined; headers?: Record<string, string> }
  | { at: { host: string; authorization?: string }; headers?: undefined }

export type RestRequest = Receiver & {
  to: string
  query?: UrlQuery
  progressSubscriber?: UploadRequest['progressSubscriber']
  body?: unknown
  /** For callers who judge the status themselves: only a missing answer is a failure. */
  anyStatus?: boolean
}

export interface RawResponse {
  status: number
  text: string
  xhr: Pick<XMLHttpRequest, 'getResponseHeader'>
}

/** A request that failed; without a `status` when no answer came. It never holds the request and its credentials. */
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

/** An empty answer is a value too: nothing. */
export const parseJson = (text: string) => (text === '' ? undefined : JSON.parse(text))

/**
 * The back end never answers with a page. A gateway, a filter or a network's sign-in may do so in its place, with any
 * status: then nobody knows what has become of the request, nor of the session.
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
  const hasJson = method !== 'GET' && !(body instanceof FormData) // of a form only the platform knows the boundary
  if (!at) return hasJson ? apiContext.patchHeaders : apiContext.authHeaders
  return { authorization: at.authorization ?? '', 'content-type': hasJson ? 'application/json' : '' }
}

/** The back end didn't take the session that a request carried. */
export const unauthorizedResponse$ = new Subject<void>()

/** How long a request may stand still. An upload may take longer, as long as it moves. */
export const REQUEST_TIMEOUT = 60_000

/** A read without an answer is sent anew then, once: one that got lost on the way would hang until the time limit. */
const READ_PATIENCE = 8000

/** How long the last read waited for its answer. */
let lastWait = 0

/** Where all answers take long, one that is late isn't lost, and sent anew it would have to queue again. */
const readPatience = () => Math.max(READ_PATIENCE, 3 * lastWait)

/** Every request leaves here, for each subscription. */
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
