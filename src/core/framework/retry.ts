import { mergeMap, type Observable, throwError, timer } from 'rxjs'
import { statusOf } from '../errors'

/**
 * The argument of RxJS's `retryWhen`. Each value of the returned stream starts a retry. An error of this stream ends
 * the retries.
 */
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

/** Waits the same time before each retry. For most requests, use a strategy from `core/retries` instead. */
export const plainRetryStrategy = retryAfter((_attempt, retryDuration) => retryDuration)

/** Waits longer before each retry than before the previous one. */
export const incrementalRetryStrategy: (options?: RetryOptions) => RetryStrategy = retryAfter(
  (attempt, retryDuration) => attempt * retryDuration,
)
