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
  /** For the headers of the answer. */
  xhr: Pick<XMLHttpRequest, 'getResponseHeader'>
}

/** A leaf's arguments to its request: the path alone, or more where there is a body or the usual headers won't do. */
type Describe<Args extends unknown[]> = (...args: Args) => string | RestRequest

const requestOf = <Args extends unknown[]>(describe: Describe<Args>, args: Args): RestRequest => {
  const described = describe(...args)
  return typeof described === 'string' ? { to: described } : described
}

const request = <Args extends unknown[]>(method: HttpMethod, describe: Describe<Args>, args: Args) =>
  sendRequest(method, requestOf(describe, args))

/** What was sent stays sent: a caller who leaves only stops listening. */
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

/** The twin without "$": sends at once. */
const promised =
  <Answer, Args extends unknown[]>(leaf: (...args: Args) => Observable<Answer>) =>
  (...args: Args) =>
    firstValueFrom(leaf(...args))

/** `read` makes sure that the answer is what its type says. */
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

/** For reads whose answer also counts by its headers. */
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

/** Sends a form with a file. */
export const createUploadEndpoint = <Answer>(method: HttpMethod, describe: Describe<[]>) =>
  write<Answer, [UploadRequest]>(method, (form) => ({ ...requestOf(describe, []), ...form }))
