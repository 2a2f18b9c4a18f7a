import { Observable, Subject } from 'rxjs'

/**
 * How the work of an action has ended. `abandoned` means that another call of the action took precedence, or that the
 * user has signed out.
 */
export type ActionOutcome = 'done' | 'failed' | 'abandoned'

export interface Action<Payload = unknown> {
  type: string
  payload: Payload
  /** Whether the action runs in the background. Requests in the background have a lower priority. */
  isInBackground?: boolean
  /** Called when the action's work has ended. */
  onEnd?: (outcome: ActionOutcome) => void
}

interface Dispatcher extends Observable<Action> {
  /** Emits only the actions of one type. This is faster than a filter on all actions. */
  ofType: <Payload>(type: string) => Observable<Action<Payload>>
}

/** Creates a stream of all dispatched actions. Use `ofType` to receive only the actions of one type. */
export const createDispatcher = () => {
  const everything = new Subject<Action>()
  const byType = new Map<string, Subject<Action>>()

  const ofType = <Payload>(type: string) =>
    new Observable<Action<Payload>>((subscriber) => {
      const subject = byType.get(type) ?? new Subject<Action>()
      byType.set(type, subject)
      // The cast is safe, because the functions that dispatch an action check the type of its payload.
      return subject.subscribe((action) => subscriber.next(action as Action<Payload>))
    })

  const dispatch = (action: Action) => {
    byType.get(action.type)?.next(action)
    everything.next(action)
  }

  return { dispatcher: Object.assign(everything.asObservable(), { ofType }) as Dispatcher, dispatch }
}

export const { dispatcher, dispatch } = createDispatcher()
