import { type ObservableInput, Subject, throwError } from 'rxjs'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { isServerRefusal } from './errors'
import { type ActionOutcome, createUseCase, outcomeOf, plainRetryStrategy, startActions } from './framework'
import { makeSure } from './make-sure'
import { type ActionWorkDeps, latest, type Work } from './work'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const lost = () => throwError(() => new Error('No answer'))
const refused = () => throwError(() => ({ status: 400 }))
const silent = () => new Subject<string>()

interface Story {
  /** How each try ends for this phone. */
  writes: (() => ObservableInput<string>)[]
  /** What each look finds. */
  looks: (() => ObservableInput<boolean>)[]
  ends: ActionOutcome
  /** What happens when, in seconds. */
  order: string[]
}

const stories: Record<string, Story> = {
  'an answer that comes needs no look': { writes: [async () => 'saved'], looks: [], ends: 'done', order: ['write 0'] },
  'a lost answer is none of failure': {
    writes: [lost],
    looks: [async () => true],
    ends: 'done',
    order: ['write 0', 'look 0'],
  },
  'an answer that doesn’t come is not waited for': {
    writes: [silent],
    looks: [async () => false, lost, async () => true],
    ends: 'done',
    order: ['write 0', 'look 5', 'look 10', 'look 15'],
  },
  'what isn’t done is sent again, then told as failed': {
    writes: [lost, lost],
    looks: [async () => false, async () => false],
    ends: 'failed',
    order: ['write 0', 'look 0', 'write 1', 'look 1'],
  },
  'a clear refusal needs no look': {
    writes: [refused, refused],
    looks: [],
    ends: 'failed',
    order: ['write 0', 'write 1'],
  },
  'as long as nobody can tell, nothing is sent again': {
    writes: [lost],
    looks: [lost, async () => true],
    ends: 'done',
    order: ['write 0', 'look 0', 'look 1'],
  },
}

const play = async ({ writes, looks }: Pick<Story, 'writes' | 'looks'>, heard$?: Subject<boolean>) => {
  const began = Date.now()
  const order: string[] = []
  const next =
    <T>(name: string, ends: (() => T)[]) =>
    () => {
      order.push(`${name} ${(Date.now() - began) / 1000}`)
      const end = ends.shift()
      if (!end) throw new Error(`Another ${name}`)
      return end()
    }
  const retry = plainRetryStrategy({ retryAttempts: 1 })
  const save = createUseCase(
    'test.save',
    latest(async (_: void, work: Work<ActionWorkDeps>) => {
      await makeSure(work, {
        write: next('write', [...writes]),
        look: next('look', [...looks]),
        heard$,
        isClear: isServerRefusal,
        retry,
      })
    }),
  )
  const running = startActions({ onFailure: () => {} }, { save: save.action })
  const outcome = outcomeOf(save.action, undefined)
  await vi.advanceTimersByTimeAsync(1000)
  heard$?.next(true)
  await vi.advanceTimersByTimeAsync(60_000)
  running.unsubscribe()
  return { outcome: await outcome, order }
}

it.each(Object.entries(stories))('%s', async (_, { ends, order, ...story }) => {
  expect(await play(story)).toEqual({ outcome: ends, order })
})

it('what is heard counts as the answer', async () => {
  expect(await play({ writes: [silent], looks: [] }, new Subject())).toEqual({ outcome: 'done', order: ['write 0'] })
})
