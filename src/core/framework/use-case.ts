import { catchError, type Observable, Subject, Subscription, tap } from 'rxjs'
import { type Action, dispatch, dispatcher } from './action-bus'

export interface UseCaseCall {
  name: string
  payload: unknown
}

/** Emits each action that a use case handles, for the state debug logger. */
export const _useCasesStream = new Subject<UseCaseCall>()

const publish = <Payload>({ type: name, payload }: Action<Payload>) => {
  if (_useCasesStream.observed) _useCasesStream.next({ name, payload })
}

/** Emits the errors that a use case didn't catch. The application logs them. */
export const useCaseFailures$ = new Subject<{ type: string; error: unknown }>()

export const createAction =
  <Payload>(type: string, send: (action: Action) => void) =>
  (payload: Payload) =>
    send({ type, payload })

type UseCase<Deps> = (deps: Deps) => Observable<unknown>

type Body<Payload, Deps> = (action$: Observable<Action<Payload>>, deps: Deps) => Observable<unknown>

/**
 * Creates an action, and connects it to `body`, the function that handles it. An error in `body` is logged, and doesn't
 * stop later actions.
 */
export const createUseCase = <Payload, Deps>(type: string, body: Body<Payload, Deps>) => {
  const serve: UseCase<Deps> = (deps) =>
    body(dispatcher.ofType<Payload>(type).pipe(tap(publish<Payload>)), deps).pipe(
      catchError((error, servedAgain$) => {
        useCaseFailures$.next({ type, error })
        return servedAgain$
      }),
    )
  const action = Object.assign(createAction<Payload>(type, dispatch), { type, useCase: serve })
  return { useCase: serve, action }
}

/**
 * Starts to handle a model's actions. Unsubscribe from the returned subscription to stop this, and to abandon running
 * work.
 */
export const startActions = <Deps>(deps: Deps, actions: Record<string, { useCase: UseCase<Deps> }>) => {
  const running = new Subscription()
  for (const { useCase } of Object.values(actions)) running.add(useCase(deps).subscribe())
  return running
}
