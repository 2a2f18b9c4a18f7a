import { finalize, type MonoTypeOperatorFunction } from 'rxjs'
import { type Action, type ActionOutcome, dispatch } from './action-bus'

/** The part of a payload through which a caller learns that the work has ended. */
export interface ActionOptions {
  options?: { finalize?: (error?: unknown, result?: unknown) => void }
}

const optionsOf = (payload: unknown) =>
  typeof payload === 'object' && payload !== null ? (payload as ActionOptions).options : undefined

/** Tells the caller that the work has ended: done, failed or abandoned. */
export const callFinalizeCallback = (payload: unknown) => {
  const finished = optionsOf(payload)?.finalize
  if (typeof finished === 'function') finished()
}

/** The same for work that is a stream. */
export const finalizeAction = <Value>(payload: unknown): MonoTypeOperatorFunction<Value> =>
  finalize(() => callFinalizeCallback(payload))

/** Dispatches the action and resolves when its work has ended, whatever its outcome. */
export const promisifyAction = <Payload extends ActionOptions>(
  action: (payload: Payload) => void,
  payload: Omit<Payload, 'options'>,
) =>
  new Promise<unknown>((resolve, reject) => {
    const finished = (error?: unknown, result?: unknown) => (error ? reject(error) : resolve(result))
    action({ ...payload, options: { finalize: finished } } as Payload)
  })

/** Dispatches the action and tells how its work has ended. */
export const outcomeOf = <Payload>(
  action: { (payload: Payload): void; type: string },
  payload: Payload,
  options?: Pick<Action, 'isInBackground'>,
) => new Promise<ActionOutcome>((onEnd) => dispatch({ type: action.type, payload, onEnd, ...options }))
