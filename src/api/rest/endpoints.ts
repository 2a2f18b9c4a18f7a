import { firstValueFrom, map, Observable } from 'rxjs'
import { parseIfJson } from '@/core/utilities/parse-if-json'
import type { Parser } from '@/core/utilities/parsing'
import {
  type HttpMethod,
  parseJson,
  type RawResponse,
  type RestRequest,
  sendRequest,
  type UploadRequest,
} from './send-request'

export interface RestResponse<Answer = unknown> {
  status: number
  response: Answer
  xhr: Pick<XMLHttpRequest, 'getResponseHeader'>
}

/**
 * Converts an endpoint's arguments to a request. If the request needs only a path, the function can return this path.
 */
type Describe<Args extends unknown[]> = (...args: Args) => string | RestRequest

const requestOf = <Args extends unknown[]>(describe: Describe<Args>, args: Args): RestRequest => {
  const described = describe(...args)
  return typeof described === 'string' ? { to: described } : described
}

const request = <Args extends unknown[]>(method: HttpMethod, describe: Describe<Args>, args: Args) =>
  sendRequest(method, requestOf(describe, args))

/** Continues the request even if the caller unsubscribes, because the request changes data on the server. */
const untilAnswered = <T>(answer$: Observable<T>) =>
  new Observable<T>((caller) => {
    answer$.subscribe({
      next: (answer) => caller.next(answer),
      error: (error) => caller.error(error),
      complete: () => caller.complete(),
    })
  })

const toResponse = <Answer>({ status, text, xhr }: RawResponse): RestResponse<Answer> => ({
  status,
  response: parseIfJson(text),
  xhr,
})

const write =
  <Answer, Args extends unknown[]>(method: HttpMethod, describe: Describe<Args>) =>
  (...args: Args) =>
    untilAnswered(request(method, describe, args)).pipe(map(toResponse<Answer>))

/**
 * Converts a function that returns a stream to a function that returns a promise. For example, `.get$()` becomes
 * `.get()`.
 */
const promised =
  <Answer, Args extends unknown[]>(leaf: (...args: Args) => Observable<Answer>) =>
  (...args: Args) =>
    firstValueFrom(leaf(...args))

/** Creates an endpoint for GET requests. `read` checks that the response has the expected type. */
export const createGetEndpoint = <Answer, Args extends unknown[] = []>(
  describe: Describe<Args>,
  read: Parser<Answer>,
) => {
  const get$ = (...args: Args) => request('GET', describe, args).pipe(map(({ text }) => read(parseJson(text))))
  return { get$, get: promised(get$) }
}

export const createIndexEndpoint = <Answer>(describe: Describe<[]>, read: Parser<Answer>) => {
  const { get$, get: getOnce } = createGetEndpoint(describe, read)
  return { index$: get$, index: getOnce }
}

/** Creates an endpoint for GET requests whose callers also need the headers of the response. */
export const createGetEndpointWithHeaders = <Answer, Args extends unknown[] = []>(describe: Describe<Args>) => {
  const get$ = (...args: Args) => request('GET', describe, args).pipe(map(toResponse<Answer>))
  return { get$, get: promised(get$) }
}

export const createPostEndpoint = <Answer, Args extends unknown[] = []>(describe: Describe<Args>) => {
  const post$ = write<Answer, Args>('POST', describe)
  return { post$, post: promised(post$) }
}

export const createPutEndpoint = <Answer, Args extends unknown[] = []>(describe: Describe<Args>) => {
  const put$ = write<Answer, Args>('PUT', describe)
  return { put$, put: promised(put$) }
}

export const createPatchEndpoint = <Answer, Args extends unknown[] = []>(describe: Describe<Args>) => {
  const patch$ = write<Answer, Args>('PATCH', describe)
  return { patch$, patch: promised(patch$) }
}

export const createDeleteEndpoint = <Answer, Args extends unknown[] = []>(describe: Describe<Args>) => {
  const delete$ = write<Answer, Args>('DELETE', describe)
  return { delete$, delete: promised(delete$) }
}

/** Creates an endpoint that uploads a form with a file. */
export const createUploadEndpoint = <Answer>(method: HttpMethod, describe: Describe<[]>) =>
  write<Answer, [UploadRequest]>(method, (form) => ({ ...requestOf(describe, []), ...form }))
