import { type BehaviorSubject, Subject } from 'rxjs'

export interface ReducerCall {
  name: string
  payload: unknown
  byUseCase: string
}

/** What reducers do, for the state debug logger of development builds. */
export const _reducersStream = new Subject<ReducerCall>()

export type Reducer<Payload> = (label: string, payload: Payload) => void

/**
 * A synchronous change of one state. `label` tells the debug log who asked for it:
 * the action's type, or the real-time event.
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
