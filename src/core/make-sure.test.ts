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
  /** What the phone receives after each write: a response, an error, or no response. */
  writes: (() => ObservableInput<string>)[]
  /** The results of the checks. True means that the server has done the write. */
  checks: (() => ObservableInput<boolean>)[]
  ends: ActionOutcome
  /** The expected writes and checks, each with its time in seconds, such as "check 5". */
  order: string[]
}

const stories: Record<string, Story> = {
  'a successful response needs no check': {
    writes: [async () => 'saved'],
    checks: [],
    ends: 'done',
    order: ['write 0'],
  },
  'a lost response isn’t a failure if the check finds the write': {
    writes: [lost],
    checks: [async () => true],
    ends: 'done',
    order: ['write 0', 'check 0'],
  },
  'without a response, there is a check every 5 seconds': {
    writes: [silent],
    checks: [async () => false, lost, async () => true],
    ends: 'done',
    order: ['write 0', 'check 5', 'check 10', 'check 15'],
  },
  'a write that the check doesn’t find is sent again, and fails if the check doesn’t find it then': {
    writes: [lost, lost],
    checks: [async () => false, async () => false],
    ends: 'failed',
    order: ['write 0', 'check 0', 'write 1', 'check 1'],
  },
  'a write that the server refuses needs no check': {
    writes: [refused, refused],
    checks: [],
    ends: 'failed',
    order: ['write 0', 'write 1'],
  },
  'a write isn’t sent again while the check fails': {
    writes: [lost],
    checks: [lost, async () => true],
    ends: 'done',
    order: ['write 0', 'check 0', 'check 1'],
  },
}

const play = async ({ writes, checks }: Pick<Story, 'writes' | 'checks'>, confirmed$?: Subject<boolean>) => {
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
        check: next('check', [...checks]),
        confirmed$,
        isClear: isServerRefusal,
        retry,
      })
    }),
  )
  const running = startActions({ onFailure: () => {} }, { save: save.action })
  const outcome = outcomeOf(save.action, undefined)
  await vi.advanceTimersByTimeAsync(1000)
  confirmed$?.next(true)
  await vi.advanceTimersByTimeAsync(60_000)
  running.unsubscribe()
  return { outcome: await outcome, order }
}

it.each(Object.entries(stories))(
  'checks on the server whether a write is done: %s',
  async (_, { ends, order, ...story }) => {
    expect(await play(story)).toEqual({ outcome: ends, order })
  },
)

it('a write needs no check if a server event shows that it is done', async () => {
  expect(await play({ writes: [silent], checks: [] }, new Subject())).toEqual({ outcome: 'done', order: ['write 0'] })
})
