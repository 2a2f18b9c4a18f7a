import { type Observable, of, Subject, tap, throwError } from 'rxjs'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import {
  type Action,
  type ActionOptions,
  createUseCase,
  dispatch,
  incrementalRetryStrategy,
  outcomeOf,
  plainRetryStrategy,
  promisifyAction,
  startActions,
  useCaseFailures$,
} from './framework'
import {
  type ActionWorkDeps,
  inOrder,
  latest,
  oneAtATime,
  perKey,
  sideBySide,
  signedInUserChanged$,
  type Work,
} from './work'

interface Asked extends ActionOptions {
  name: string
  answer$: Observable<string>
}

const noted: string[] = []
const failures: unknown[] = []
let user = 'anna'
const deps: ActionWorkDeps = { getCurrentUserId: () => user, onFailure: (_label, error) => failures.push(error) }

const note = async ({ name, answer$ }: Asked, { request }: Work<ActionWorkDeps>) => {
  noted.push(`${name}: ${await request(() => answer$)}`)
}
const newest = createUseCase('test.newest', latest(note))
const queued = createUseCase('test.queued', inOrder(note))
const parallel = createUseCase('test.parallel', sideBySide(note))
const single = createUseCase('test.single', oneAtATime(note))
const byName = createUseCase('test.by-name', perKey(({ name }: Asked) => name, latest)(note))

let stop: () => void
beforeEach(() => {
  noted.length = 0
  failures.length = 0
  user = 'anna'
  const running = startActions(deps, {
    newest: newest.action,
    queued: queued.action,
    parallel: parallel.action,
    single: single.action,
    byName: byName.action,
  })
  stop = () => running.unsubscribe()
})
afterEach(() => stop())

const signIn = (name: string) => {
  user = name
  signedInUserChanged$.next()
}

describe('two actions of the same type', () => {
  it.each([
    { title: 'the newer one replaces the older one', action: newest.action, expected: ['second: 2'] },
    { title: 'the newer one waits for the older one', action: queued.action, expected: ['first: 1', 'second: 2'] },
    { title: 'the newer one is ignored', action: single.action, expected: ['first: 1'] },
    { title: 'both run at the same time', action: parallel.action, expected: ['second: 2', 'first: 1'] },
  ])('follow the chosen order: $title', async ({ action, expected }) => {
    const [first, second] = [new Subject<string>(), new Subject<string>()]
    action({ name: 'first', answer$: first })
    action({ name: 'second', answer$: action === queued.action ? of('2') : second })
    second.next('2')
    await Promise.resolve()
    first.next('1')
    await vi.waitFor(() => expect(noted).toEqual(expected))
  })
})

it('a background action is abandoned if other work is running', async () => {
  const answer$ = new Subject<string>()
  newest.action({ name: 'first', answer$ })
  const behind = outcomeOf(newest.action, { name: 'second', answer$: of('2') }, { isInBackground: true })
  expect(await behind).toBe('abandoned')
  answer$.next('1')
  await vi.waitFor(() => expect(noted).toEqual(['first: 1']))
})

it('a newer action replaces running work only if both have the same key', async () => {
  const asked = ['ann', 'ben', 'ann', 'ann'].map((name) => ({ name, answer$: new Subject<string>() }))
  for (const payload of asked) byName.action(payload)
  asked.forEach(({ answer$ }, index) => void answer$.next(`${index}`))
  await vi.waitFor(() => expect(noted).toEqual(['ben: 1', 'ann: 3']))
})

it('abandoning a queue of 20,000 actions doesn’t overflow the stack', async () => {
  const first = new Subject<string>()
  queued.action({ name: 'first', answer$: first })
  const rest = Array.from({ length: 20_000 }, () => outcomeOf(queued.action, { name: 'queued', answer$: of('') }))
  signIn('ben')
  expect(new Set(await Promise.all(rest))).toEqual(new Set(['abandoned']))
})

describe('an action', () => {
  const ending = createUseCase(
    'test.ending',
    latest(async (how: string, { request, hasFailed }: Work<ActionWorkDeps>) => {
      await request(() => (how === 'throws an error' ? throwError(() => new Error(how)) : of('')))
      if (how === 'reports its own failure') hasFailed()
      if (how === 'signs the user out') signIn('')
      if (how === 'sends a request after the sign-out') {
        signIn('')
        await request(() => of(''))
      }
    }),
  )

  it.each([
    ['succeeds', 'done'],
    ['throws an error', 'failed'],
    ['reports its own failure', 'failed'],
    ['signs the user out', 'done'],
    ['sends a request after the sign-out', 'abandoned'],
  ])('if its work %s, the outcome is "%s"', async (how, outcome) => {
    const running = startActions(deps, { ending: ending.action })
    expect(await outcomeOf(ending.action, how)).toBe(outcome)
    running.unsubscribe()
  })
})

describe('work after its user has signed out', () => {
  it('ends at once', async () => {
    const answer = new Subject<string>()
    const ended = promisifyAction(newest.action, { name: 'late', answer$: answer })
    signIn('ben')
    await ended
    answer.next('for anna')
    await Promise.resolve()
    expect(noted).toEqual([])
    expect(answer.observed).toBe(false)
  })

  it('never starts if it is still queued', async () => {
    const blocking = new Subject<string>()
    queued.action({ name: 'blocking', answer$: blocking })
    const ended = promisifyAction(queued.action, { name: 'queued', answer$: of('sent') })
    signIn('ben')
    await ended
    expect(noted).toEqual([])
  })
})

describe('failures of an action', () => {
  it('don’t block the next action', async () => {
    const refusal = { status: 500 }
    await promisifyAction(newest.action, { name: 'failing', answer$: throwError(() => refusal) })
    await promisifyAction(newest.action, { name: 'next', answer$: of('fine') })
    expect(failures).toEqual([refusal])
    expect(noted).toEqual(['next: fine'])
  })

  it('don’t stop a use case from handling later actions', () => {
    const reported = vi.fn()
    const reporting = useCaseFailures$.subscribe(reported)
    const served = vi.fn((payload: string) => {
      if (payload === 'bad') throw new Error('indigestible')
    })
    const { action } = createUseCase(
      'test.fragile',
      tap<Action<string>>(({ payload }) => served(payload)),
    )
    const running = startActions(undefined, { action })
    for (const payload of ['good', 'bad', 'better']) action(payload)
    expect(served).toHaveBeenCalledTimes(3)
    expect(reported).toHaveBeenCalledOnce()
    running.unsubscribe()
    reporting.unsubscribe()
  })
})

describe('retries of a request', () => {
  beforeEach(() => void vi.useFakeTimers())
  afterEach(() => void vi.useRealTimers())

  const triesWith = async (retry: ReturnType<typeof plainRetryStrategy>, status?: number) => {
    const times: number[] = []
    const began = Date.now()
    const asked = createUseCase(
      'test.retried',
      latest(async (_: void, { request }: Work<ActionWorkDeps>) => {
        await request(() => {
          times.push(Date.now() - began)
          return throwError(() => ({ status }))
        }, retry)
      }),
    )
    const running = startActions(deps, { asked: asked.action })
    asked.action()
    await vi.advanceTimersByTimeAsync(20_000)
    running.unsubscribe()
    return times
  }

  it('have equal or growing pauses', async () => {
    expect(await triesWith(plainRetryStrategy())).toEqual([0, 1000, 2000, 3000])
    expect(await triesWith(incrementalRetryStrategy())).toEqual([0, 1000, 3000, 6000])
    expect(await triesWith(plainRetryStrategy({ retryAttempts: 0 }))).toEqual([0])
    expect(await triesWith(plainRetryStrategy({ excludedStatusCodes: [409] }), 409)).toEqual([0])
  })
})

it('an action from a use case is handled immediately', () => {
  const seen: string[] = []
  const follow = (name: string, then?: () => void) =>
    createUseCase(
      'test.nested',
      tap(({ payload }: Action<string>) => {
        seen.push(`${name} ${payload}`)
        if (payload === 'outer') then?.()
      }),
    ).action
  const inner = () => dispatch({ type: 'test.nested', payload: 'inner' })
  const running = startActions(undefined, { a: follow('a', inner), b: follow('b') })
  dispatch({ type: 'test.nested', payload: 'outer' })
  expect(seen).toEqual(['a outer', 'a inner', 'b inner', 'b outer'])
  running.unsubscribe()
})
