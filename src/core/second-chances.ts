import { interval, merge, mergeMap, take, throwError } from 'rxjs'
import { statusOf } from './errors'
import type { RetryStrategy } from './framework'
import { cameBack$ } from './in-front'
import { networkChanged$ } from './network-changed'

const PAUSE = 30_000

/** Moments at which the server may be reached again, for whoever couldn't. */
export const secondChances$ = merge(networkChanged$, cameBack$, interval(PAUSE))

/** Waits for the next of them as often as no answer comes. What the server has refused stays refused. */
export const untilAnswered =
  (attempts = Number.POSITIVE_INFINITY): RetryStrategy =>
  (error$) =>
    error$.pipe(
      mergeMap((error, index) =>
        statusOf(error) === undefined && index < attempts ? secondChances$.pipe(take(1)) : throwError(() => error),
      ),
    )
