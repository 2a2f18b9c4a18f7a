import { defer, merge, mergeMap, of, repeat, Subject, skip, take, takeWhile, tap, timer } from 'rxjs'
import { isServerRefusal } from './errors'
import { enteredForeground$ } from './foreground'
import { type ActionOutcome, outcomeOf, plainRetryStrategy, type RetryStrategy } from './framework'
import { networkChanged$ } from './network-changed'
import { MINUTE, SECOND } from './utilities/duration'

const FIRST_PAUSE = 2 * SECOND
const LONGEST_PAUSE = MINUTE

/** Whoever listens to the server does so in a rhythm of their own, and says here when it can be heard again. */
export const serverReachable$ = new Subject<void>()

const foundAgain$ = merge(networkChanged$, enteredForeground$, serverReachable$)

/**
 * When to try again what has failed so many times: when the server may be reached again, and now and then until then.
 * What isn't in a hurry doesn't say how often it has failed: then that is half a minute.
 */
export const waitBeforeRetry = (failures = 5) =>
  merge(timer(Math.min(FIRST_PAUSE * 2 ** (failures - 1), LONGEST_PAUSE)), foundAgain$).pipe(take(1))

/** One after the other, for what has to be looked at again and again. */
export const retryDue$ = of(undefined).pipe(repeat({ delay: waitBeforeRetry }), skip(1))

/** For half a minute. Then somebody has to be told. */
export const retryForHalfMinute = plainRetryStrategy({ retryAttempts: 10, retryDuration: 3 * SECOND })

/** However long it takes, because nobody has to wait for it, or there is nothing else to do. */
export const retryUntilSuccess: RetryStrategy = (error$) =>
  error$.pipe(mergeMap((_, index) => waitBeforeRetry(index + 1)))

/** The same, but what the server has refused stays refused. */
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
 * Lets an action try at the next good moment again, until it is done. Tells of each try how it ended. One that a newer
 * read has taken over counts as failed, because nobody may repeat that one; the next try leaves it alone, though.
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
