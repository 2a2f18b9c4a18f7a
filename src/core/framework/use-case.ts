import { catchError, type Observable, Subject, Subscription, tap } from 'rxjs'
import { type Action, dispatch, dispatcher } from './action-bus'

export interface UseCaseRecord {
  name: string
  payload: unknown
}

/** Which actions are served, for the state debug logger of development builds. */
export const _useCasesStream = new Subject<UseCaseRecord>()

const publish = (name: string, payload: unknown) => {
  if (_useCasesStream.observed) _useCasesStream.next({ name, payload })
}

/** Exceptions that a use case didn't catch itself. The application logs them. */
export const useCaseFailures$ = new Subject<{ type: string; error: unknown }>()

export const createAction =
  <Payload>(type: string, send: (action: Action) => void) =>
  (payload: Payload) =>
    send({ type, payload })

type Body<Payload, Deps> = (action$: Observable<Action<Payload>>, deps: Deps) => Observable<unknown>

/** Binds a body to one action type; an exception in it is reported, and the next action is served. */
export const createUseCase = <Payload, Deps>(type: string, body: Body<Payload, Deps>) => ({
  useCase: (deps: Deps): Observable<unknown> =>
    body(dispatcher.ofType<Payload>(type).pipe(tap(({ payload }) => publish(type, payload))), deps).pipe(
      catchError((error, servedAgain$) => {
        useCaseFailures$.next({ type, error })
        return servedAgain$
      }),
    ),
  action: createAction<Payload>(type, dispatch),
})

/** Starts a model's use cases in the order given; ending the subscription ends them all. */
export const startUseCases = <Deps>(deps: Deps, useCases: ((deps: Deps) => Observable<unknown>)[]) => {
  const running = new Subscription()
  for (const useCase of useCases) running.add(useCase(deps).subscribe())
  return running
}
