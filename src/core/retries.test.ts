import { defer, retryWhen, Subject, throwError } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { createUseCase, type RetryStrategy, startActions } from './framework'
import {
  repeatUntilDone,
  retryForHalfMinute,
  retryUntilSuccess,
  serverReachable$,
  stopRetriesWhenRefused,
} from './retries'
import { type ActionWorkDeps, latest, type Work } from './work'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/**
 * Returns the times in seconds at which a failing request is sent. After 100 seconds, the server can be reached again.
 */
const timesOf = async (strategy: RetryStrategy, status?: number) => {
  const began = Date.now()
  const times: number[] = []
  const request$ = defer(() => {
    times.push((Date.now() - began) / 1000)
    return throwError(() => ({ status }))
  })
  const trying = request$.pipe(retryWhen(strategy)).subscribe({ error: () => {} })
  await vi.advanceTimersByTimeAsync(100_000)
  serverReachable$.next()
  await vi.advanceTimersByTimeAsync(1000)
  trying.unsubscribe()
  return times
}

it('retries a request with the pauses of the chosen strategy', async () => {
  expect(await timesOf(retryForHalfMinute)).toEqual([0, 3, 6, 9, 12, 15, 18, 21, 24, 27, 30])
  expect(await timesOf(retryUntilSuccess)).toEqual([0, 2, 6, 14, 30, 62, 100])
})

it('doesn’t retry a request after the server has refused it', async () => {
  expect(await timesOf(stopRetriesWhenRefused(retryForHalfMinute), 404)).toEqual([0])
  expect(await timesOf(stopRetriesWhenRefused(retryUntilSuccess), 503)).toHaveLength(7)
  expect(
    await timesOf(
      stopRetriesWhenRefused(retryUntilSuccess, () => true),
      503,
    ),
  ).toEqual([0])
})

it('a repeated action doesn’t interrupt a newer call of the same action', async () => {
  const answers: Subject<string>[] = []
  const read = createUseCase(
    'test.read',
    latest(async (_: void, { request }: Work<ActionWorkDeps>) => {
      const answer$ = new Subject<string>()
      answers.push(answer$)
      await request(() => answer$)
    }),
  )
  const running = startActions({ onFailure: () => {} }, { read: read.action })
  const trying = repeatUntilDone(read.action, undefined).subscribe()
  read.action()
  await vi.advanceTimersByTimeAsync(5000)
  expect(answers.map(({ observed }) => observed)).toEqual([false, true])

  answers[1]?.next('late')
  await vi.advanceTimersByTimeAsync(10_000)
  answers[2]?.next('again')
  await vi.advanceTimersByTimeAsync(0)
  expect(trying.closed).toBe(true)
  running.unsubscribe()
})
