import { finalize, type MonoTypeOperatorFunction } from 'rxjs'

/** The part of a payload through which a caller learns that the work has ended. */
export interface ActionOptions {
  options?: { finalize?: (error?: unknown, result?: unknown) => void }
}

const optionsOf = (payload: unknown) =>
  typeof payload === 'object' && payload !== null ? (payload as ActionOptions).options : undefined

/** Tells the caller once that the work has ended: done, failed or abandoned. */
export const finalizeAction = <Value>(payload: unknown): MonoTypeOperatorFunction<Value> =>
  finalize(() => {
    const finished = optionsOf(payload)?.finalize
    if (typeof finished === 'function') finished()
  })

/** Dispatches the action and resolves when its work has ended, whatever its outcome; the state tells which. */
export const promisifyAction = <Payload extends ActionOptions>(
  action: (payload: Payload) => void,
  payload: Omit<Payload, 'options'>,
) =>
  new Promise<unknown>((resolve, reject) => {
    const finished = (error?: unknown, result?: unknown) => (error ? reject(error) : resolve(result))
    action({ ...payload, options: { finalize: finished } } as Payload)
  })
