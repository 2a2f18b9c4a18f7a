import { type BehaviorSubject, Subject } from 'rxjs'

export interface ReducerCall {
  name: string
  payload: unknown
  byUseCase: string
}

/** Emits all calls of reducers, for the state debug logger. */
export const _reducersStream = new Subject<ReducerCall>()

export type Reducer<Payload> = (label: string, payload: Payload) => void

/**
 * Creates a function that changes a state synchronously. The function's `label` says in the debug log what caused the
 * change, such as an action's type.
 */
export const createReducer =
  <State, Payload = void>(
    name: string,
    transition: (state: State, payload: Payload) => State,
    subject: BehaviorSubject<State>,
  ): Reducer<Payload> =>
  (label, payload) => {
    if (_reducersStream.observed) _reducersStream.next({ name, payload, byUseCase: label })
    subject.next(transition(subject.value, payload))
  }
