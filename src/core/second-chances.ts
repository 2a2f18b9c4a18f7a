import { interval, merge, mergeMap, Subject, take, throwError, timer } from 'rxjs'
import { statusOf } from './errors'
import type { RetryStrategy } from './framework'
import { cameBack$ } from './in-front'
import { NetInfo } from './net-info'
import { networkChanged$ } from './network-changed'

const PAUSE = 30_000
const FIRST_PAUSE = 2000
const LONGEST_PAUSE = 2 * 60_000

/** Whoever listens to the server says so here when it can be heard again. */
export const serverFound$ = new Subject<void>()

const goodMoments$ = merge(networkChanged$, cameBack$, serverFound$)

/** Moments at which the server may be reached again, for whoever couldn't. */
export const secondChances$ = merge(goodMoments$, interval(PAUSE))

/** When to try again what has failed so many times: at the next good moment, and between them less and less often. */
export const nextChance = (failures: number) =>
  merge(timer(Math.min(FIRST_PAUSE * 2 ** (failures - 1), LONGEST_PAUSE)), goodMoments$).pipe(take(1))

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
