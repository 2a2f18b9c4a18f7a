import { Observable, Subject } from 'rxjs'

/** Abandoned work was replaced by a newer action, or its user has left. */
export type ActionOutcome = 'done' | 'failed' | 'abandoned'

export interface Action<Payload = unknown> {
  type: string
  payload: Payload
  /** Nobody waits for it on a screen: its requests leave room for those that somebody does wait for. */
  isInBackground?: boolean
  /** For whoever waits for the work. */
  onEnd?: (outcome: ActionOutcome) => void
}

interface Dispatcher extends Observable<Action> {
  /** The actions of one type. Costs the same however many other types are served. */
  ofType: <Payload>(type: string) => Observable<Action<Payload>>
}

/** Makes a bus that hands an action only to those who follow its type, and to those who follow everything. */
export const createDispatcher = () => {
  const everything = new Subject<Action>()
  const byType = new Map<string, Subject<Action>>()

  const ofType = <Payload>(type: string) =>
    new Observable<Action<Payload>>((subscriber) => {
      const subject = byType.get(type) ?? new Subject<Action>()
      byType.set(type, subject)
      // An action's payload is typed by the creator that shares this type name.
      return subject.subscribe((action) => subscriber.next(action as Action<Payload>))
    })

  const dispatch = (action: Action) => {
    byType.get(action.type)?.next(action)
    everything.next(action)
  }

  return { dispatcher: Object.assign(everything.asObservable(), { ofType }) as Dispatcher, dispatch }
}

export const { dispatcher, dispatch } = createDispatcher()
