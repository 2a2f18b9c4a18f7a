import { defer, merge, mergeMap, of, repeat, Subject, skip, take, takeWhile, tap, timer } from 'rxjs'
import { isServerRefusal } from './errors'
import { enteredForeground$ } from './foreground'
import { type ActionOutcome, outcomeOf, plainRetryStrategy, type RetryStrategy } from './framework'
import { networkChanged$ } from './network-changed'
import { MINUTE, SECOND } from './utilities/duration'

const FIRST_PAUSE = 2 * SECOND
const LONGEST_PAUSE = MINUTE

/** Emits when the server can be reached again. Code that notices this calls `next`. */
export const serverReachable$ = new Subject<void>()

const foundAgain$ = merge(networkChanged$, enteredForeground$, serverReachable$)

/**
 * Emits once, when the next retry is due. The pause grows with the number of failures. If the server may be reachable
 * again, the pause ends early.
 */
export const waitBeforeRetry = (failures = 5) =>
  merge(timer(Math.min(FIRST_PAUSE * 2 ** (failures - 1), LONGEST_PAUSE)), foundAgain$).pipe(take(1))

/** Emits each time a retry is due. The pauses grow to a minute. */
export const retryDue$ = of(undefined).pipe(repeat({ delay: waitBeforeRetry }), skip(1))

/** Retries up to 10 times, each time after a pause of 3 seconds. */
export const retryForHalfMinute = plainRetryStrategy({ retryAttempts: 10, retryDuration: 3 * SECOND })

/**
 * Retries until the request succeeds. Use this for requests in the background, or if the user can't continue without
 * the response.
 */
export const retryUntilSuccess: RetryStrategy = (error$) =>
  error$.pipe(mergeMap((_, index) => waitBeforeRetry(index + 1)))

/** Returns a copy of a retry strategy that also stops when the server refuses the request. */
export const stopRetriesWhenRefused =
  (strategy: RetryStrategy, isRefused: (error: unknown) => boolean = isServerRefusal): RetryStrategy =>
  (error$) =>
    strategy(
      error$.pipe(
        tap((error) => {
          if (isRefused(error)) throw error
        }),
      ),
    )

/**
 * Repeats an action until it succeeds, and emits the outcome of each attempt. After an abandoned attempt, the action is
 * repeated in the background, so that it doesn't interrupt newer calls.
 */
export const repeatUntilDone = <Payload>(...[action, payload, options]: Parameters<typeof outcomeOf<Payload>>) =>
  defer(() => {
    let last: ActionOutcome | undefined
    const attempt = async () => {
      last = await outcomeOf(action, payload, last === 'abandoned' ? { isInBackground: true } : options)
      return last
    }
    return defer(attempt).pipe(
      repeat({ delay: waitBeforeRetry }),
      takeWhile((outcome) => outcome !== 'done', true),
    )
  })
