import { Subject } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { createUseCase, startActions } from './framework'
import { triesOf } from './tries'
import { latest, type Work, type WorkDeps } from './work'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it('leaves a newer read alone that has taken over, however long that takes', async () => {
  const answers: Subject<string>[] = []
  const read = createUseCase(
    'test.read',
    latest(async (_: void, { request }: Work<WorkDeps>) => {
      const answer$ = new Subject<string>()
      answers.push(answer$)
      await request(() => answer$)
    }),
  )
  const running = startActions({ onFailure: () => {} }, { read: read.action })
  const trying = triesOf(read.action, undefined).subscribe()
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
