import { catchError, type Observable, Subject, Subscription, tap } from 'rxjs'
import { type Action, dispatch, dispatcher } from './action-bus'

export interface UseCaseCall {
  name: string
  payload: unknown
}

/** Which actions are served, for the state debug logger of development builds. */
export const _useCasesStream = new Subject<UseCaseCall>()

const publish = <Payload>({ type: name, payload }: Action<Payload>) => {
  if (_useCasesStream.observed) _useCasesStream.next({ name, payload })
}

/** Exceptions that a use case didn't catch itself. The application logs them. */
export const useCaseFailures$ = new Subject<{ type: string; error: unknown }>()

export const createAction =
  <Payload>(type: string, send: (action: Action) => void) =>
  (payload: Payload) =>
    send({ type, payload })

type UseCase<Deps> = (deps: Deps) => Observable<unknown>

type Body<Payload, Deps> = (action$: Observable<Action<Payload>>, deps: Deps) => Observable<unknown>

/**
 * Binds a body to one action type; an exception in it is reported, and the next action is served. The action carries
 * its use case, so that a model only has to name its actions.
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

/** Serves a model's actions from now on, in the order given; ending the subscription ends all their work. */
export const startActions = <Deps>(deps: Deps, actions: Record<string, { useCase: UseCase<Deps> }>) => {
  const running = new Subscription()
  for (const { useCase } of Object.values(actions)) running.add(useCase(deps).subscribe())
  return running
}
