import { Subject } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { runInBackground } from './run-in-background'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it('runs five background requests at the same time, and more if they are slow', () => {
  const loads = Array.from({ length: 10 }, () => new Subject<void>())
  const begun = () => loads.flatMap(({ observed }, index) => (observed ? [index] : []))
  const following = loads.map((load$) => runInBackground(load$).subscribe({ error: () => {} }))
  expect(begun()).toEqual([0, 1, 2, 3, 4])

  loads[1]?.complete()
  expect(begun()).toEqual([0, 2, 3, 4, 5])

  following[6]?.unsubscribe()
  loads[0]?.error('refused')
  expect(begun()).toEqual([2, 3, 4, 5, 7])

  vi.advanceTimersByTime(8000)
  expect(begun()).toEqual([2, 3, 4, 5, 7, 8, 9])
  for (const one of following) one.unsubscribe()
})
