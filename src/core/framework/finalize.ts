import { finalize, type MonoTypeOperatorFunction } from 'rxjs'
import { type Action, type ActionOutcome, dispatch } from './action-bus'

/** A payload with an optional callback. The callback is called when the work of the action has ended. */
export interface ActionOptions {
  options?: { finalize?: (error?: unknown, result?: unknown) => void }
}

const optionsOf = (payload: unknown) =>
  typeof payload === 'object' && payload !== null ? (payload as ActionOptions).options : undefined

/**
 * Calls the callback of a payload, if it has one. Call this when the work of an action has ended, even if it failed.
 */
export const callFinalizeCallback = (payload: unknown) => {
  const finished = optionsOf(payload)?.finalize
  if (typeof finished === 'function') finished()
}

/** An RxJS operator that calls the callback of a payload when the stream ends. */
export const finalizeAction = <Value>(payload: unknown): MonoTypeOperatorFunction<Value> =>
  finalize(() => callFinalizeCallback(payload))

/** Dispatches the action and resolves when its work has ended, even if it failed. */
export const promisifyAction = <Payload extends ActionOptions>(
  action: (payload: Payload) => void,
  payload: Omit<Payload, 'options'>,
) =>
  new Promise<unknown>((resolve, reject) => {
    const finished = (error?: unknown, result?: unknown) => (error ? reject(error) : resolve(result))
    action({ ...payload, options: { finalize: finished } } as Payload)
  })

/** Dispatches the action and resolves with the outcome of its work. */
export const outcomeOf = <Payload>(
  action: { (payload: Payload): void; type: string },
  payload: Payload,
  options?: Pick<Action, 'isInBackground'>,
) => new Promise<ActionOutcome>((onEnd) => dispatch({ type: action.type, payload, onEnd, ...options }))
