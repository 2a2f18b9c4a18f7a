import { interval, merge, mergeMap, take, throwError } from 'rxjs'
import { statusOf } from './errors'
import type { RetryStrategy } from './framework'
import { NetInfo } from './net-info'
import { goodMoments$ } from './tries'

const PAUSE = 30_000

/** Moments at which the server may be reached again, for whoever couldn't. */
export const secondChances$ = merge(goodMoments$, interval(PAUSE))

/**
 * Waits for the next of them as often as no answer comes. What the server has refused stays refused. Tries without a
 * network don't count: they can't have arrived.
 */
export const untilAnswered =
  (attempts = Number.POSITIVE_INFINITY): RetryStrategy =>
  (error$) => {
    let unanswered = 0
    return error$.pipe(
      mergeMap((error) => {
        if (NetInfo.connectionState.isConnected !== false) unanswered += 1
        const isOver = statusOf(error) !== undefined || unanswered > attempts
        return isOver ? throwError(() => error) : secondChances$.pipe(take(1))
      }),
    )
  }
