import { filter, map, merge, type Observable, Subscription, scan } from 'rxjs'
import type { Action, ReducerCall, UseCaseCall } from '../framework'
import { isRecord } from '../utilities/is-record'

type State = Record<string, unknown>

/** Receives each action, use case and state change, with functions to get the state and to dispatch actions. */
export type DebuggerPlugin = (
  record: { type: string; payload: unknown },
  application: { dispatch: (action: Action) => void; getState: () => State },
) => void

export interface DebugOptions {
  /** Whether each action, use case and state change is also printed to the console. */
  log?: boolean
  createDebuggerPlugin?: () => DebuggerPlugin
}

interface Sources {
  action$: Observable<Action>
  dispatch: (action: Action) => void
  reducer$: Observable<ReducerCall>
  useCase$: Observable<UseCaseCall>
  /** The streams of the models' states. The keys are the names of the models. */
  streams: Record<string, Observable<unknown>>
}

const print = (title: string, lines: Record<string, unknown>) => {
  console.group(title)
  for (const [name, value] of Object.entries(lines)) console.log(`${name}:`, value)
  console.groupEnd()
}

/**
 * Emits the name of each model that changes, together with the state of all models. Waits until all states are known.
 */
const changesOf = (streams: Sources['streams']) => {
  const models = Object.entries(streams)
  return merge(...models.map(([model, state$]) => state$.pipe(map((state) => ({ model, state }))))).pipe(
    scan((last, { model, state }) => ({ model, combined: { ...last.combined, [model]: state } }), {
      model: '',
      combined: {} as State,
    }),
    filter(({ combined }) => Object.keys(combined).length === models.length),
  )
}

/** Sends actions, use cases and state changes to a debugging tool. */
export const createStateDebugLogger = (
  { action$, dispatch, reducer$, useCase$, streams }: Sources,
  { log = false, createDebuggerPlugin }: DebugOptions,
) => {
  const plugin = createDebuggerPlugin?.()
  const running = new Subscription()
  let state: State | undefined
  let lastReducer: ReducerCall | undefined

  const tell = (type: string, payload: unknown, getState: () => State) =>
    plugin?.({ type, payload }, { dispatch, getState })

  running.add(
    reducer$.subscribe((reducer) => {
      lastReducer = reducer
    }),
  )
  running.add(
    changesOf(streams).subscribe(({ model, combined }) => {
      state = combined
      if (!lastReducer) return
      const { name, payload, byUseCase } = lastReducer
      tell(`[REDUCER] ${name}`, { ...(isRecord(payload) ? payload : { payload }), byUseCase }, () => combined)
      if (log) print(`[REDUCER] ${model}`, { useCase: byUseCase, reducer: name, payload, state: combined })
    }),
  )
  running.add(
    action$.subscribe(({ type, payload }) => {
      const current = state
      if (!current) return
      tell(`[ACTION] ${type}`, payload, () => current)
      if (log) print(`[ACTION] ${type}`, { payload, state: current })
    }),
  )
  running.add(
    useCase$.subscribe(({ name, payload }) => {
      const current = state
      if (!current) return
      tell(`[USE-CASE] ${name}`, payload, () => current)
      if (log) print(`[USE-CASE] ${name}`, { payload })
    }),
  )
  return { terminate: () => running.unsubscribe() }
}
