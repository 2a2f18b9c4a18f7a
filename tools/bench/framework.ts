import { BehaviorSubject, filter, Subject, tap } from 'rxjs'
import '../../tests/browser-globals'
import {
  createReducer,
  createSelectors,
  createState,
  createUseCase,
  dispatch,
  startActions,
} from '../../src/core/framework'
import { type Action, createDispatcher } from '../../src/core/framework/action-bus'
import { createWriteQueue } from '../../src/core/storage/write-queue'
import { latest, type Work } from '../../src/core/work'
import { formatRatio, measureCallsPerSecond } from './measure'

const TIMES = 200_000
const types = Array.from({ length: 200 }, (_, index) => `model.verb-${index}`)
const wanted = { type: 'model.verb-100', payload: undefined }

const routedRate = (served: string[]) => {
  const { dispatcher, dispatch } = createDispatcher()
  for (const type of served) dispatcher.ofType(type).subscribe(() => {})
  return measureCallsPerSecond(TIMES, () => dispatch(wanted))
}

const filteredRate = () => {
  const bus = new Subject<Action>()
  for (const type of types)
    bus
      .pipe(
        filter((action) => action.type === type),
        tap(),
      )
      .subscribe(() => {})
  return measureCallsPerSecond(TIMES, () => bus.next(wanted))
}

/** Compares the time for an action when the application has 200 use cases with the time when it has only one. */
export const benchActionBus = () => {
  const alone = routedRate([wanted.type])
  const among200 = routedRate(types)
  return [
    `Delivering an action among 200 use cases against 1: ${formatRatio(alone, among200)} times the cost`,
    `The same with one filter for each use case: ${formatRatio(alone, filteredRate())} times the cost`,
  ]
}

/** Does the same as `benchAction`, but uses only RxJS. Returns the number of actions per second. */
const plainRate = () => {
  const state$ = new BehaviorSubject({ count: 0 })
  const byType = new Map(types.map((type) => [type, new Subject<number>()]))
  for (const asked$ of byType.values()) {
    asked$.subscribe((more) => state$.next({ count: state$.value.count + more }))
  }
  for (let screen = 0; screen < 10; screen += 1) state$.subscribe(() => {})
  return measureCallsPerSecond(TIMES, () => byType.get(wanted.type)?.next(1))
}

/**
 * Measures how many actions per second the application can handle. Each action changes a state that has ten
 * subscribers.
 */
export const benchAction = () => {
  const { subject } = createState({ count: 0 })
  const selectors = createSelectors(subject, { count: ({ count }) => count })
  const add = createReducer('bench.add', (state, more: number) => ({ count: state.count + more }), subject)
  const deps = { add, onFailure: () => {} }
  const actions = types.map((type) => {
    const { action } = createUseCase(
      type,
      latest((more: number, { label, deps: { add } }: Work<typeof deps>) => add(label, more)),
    )
    return [type, action] as const
  })
  startActions(deps, Object.fromEntries(actions))
  for (let screen = 0; screen < 10; screen += 1) selectors.count$.subscribe(() => {})

  const whole = measureCallsPerSecond(TIMES, () => dispatch({ type: wanted.type, payload: 1 }))
  const plain = plainRate()
  return [
    `Action, use case, reducer and ten listeners: ${(whole / 1e6).toFixed(2)} million a second,` +
      ` ${Math.round((whole / plain) * 100)} % of streams put together by hand`,
  ]
}

/** Compares how many bytes are written to the storage after 1,000 quick changes and after one change. */
export const benchStorage = async () => {
  const largeState = (count: number) => ({
    count,
    chats: Array.from({ length: 2_000 }, (_, id) => ({ id, text: 'x'.repeat(80) })),
  })
  const bytesFor = async (changes: number) => {
    let bytes = 0
    const queue = createWriteQueue({
      keys: async () => [],
      getMany: async () => [],
      get: async () => null,
      set: async (_key, text) => {
        bytes += text.length
      },
      removeMany: async () => {},
    })
    const written = Array.from({ length: changes }, (_, count) => queue.write('messages', largeState(count)))
    await Promise.all(written)
    return bytes
  }
  const one = await bytesFor(1)
  return [`Bytes written for 1,000 quick changes against one: ${formatRatio(await bytesFor(1_000), one)} times`]
}
