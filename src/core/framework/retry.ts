import { mergeMap, type Observable, throwError, timer } from 'rxjs'
import { statusOf } from '../errors'

/** What `retryWhen` takes: each value tries again, an error gives up. */
export type RetryStrategy = (error$: Observable<unknown>) => Observable<unknown>

interface RetryOptions {
  retryAttempts?: number
  retryDuration?: number
  excludedStatusCodes?: number[]
}

interface PlainRetryOptions extends RetryOptions {
  retryLogger?: (error: unknown, attempt: number) => void
}

const retryAfter =
  (waitFor: (attempt: number, retryDuration: number) => number) =>
  ({
    retryAttempts = 3,
    retryDuration = 1000,
    excludedStatusCodes = [],
    retryLogger,
  }: PlainRetryOptions = {}): RetryStrategy =>
  (error$) =>
    error$.pipe(
      mergeMap((error, index) => {
        const attempt = index + 1
        retryLogger?.(error, attempt)
        const status = statusOf(error)
        const isFinal = attempt > retryAttempts || (status !== undefined && excludedStatusCodes.includes(status))
        return isFinal ? throwError(() => error) : timer(waitFor(attempt, retryDuration))
      }),
    )

/** The same pause before every try. `core/tries` says in two words what nearly all requests need. */
export const plainRetryStrategy = retryAfter((_attempt, retryDuration) => retryDuration)

/** A pause that grows with every try. */
export const incrementalRetryStrategy: (options?: RetryOptions) => RetryStrategy = retryAfter(
  (attempt, retryDuration) => attempt * retryDuration,
)
