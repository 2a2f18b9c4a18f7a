import {
  concatMap,
  defaultIfEmpty,
  defer,
  EMPTY,
  map,
  mergeMap,
  Observable,
  type ObservableInput,
  type OperatorFunction,
  retryWhen,
  Subject,
  switchMap,
} from 'rxjs'
import { type Action, finalizeAction, type RetryStrategy } from './framework'

export interface WorkDeps {
  /** Left out by catalogues, which have no owner. */
  getCurrentUserId?: () => string
  onFailure: (label: string, error: unknown) => void
}

export interface Work<Deps> {
  deps: Deps
  /** The action's type; labels the reducer calls. */
  label: string
  /** Waits for an answer. Never resolves for work that was abandoned or whose user has left. */
  request: <T>(call: (me: string) => ObservableInput<T>, retry?: RetryStrategy) => Promise<T>
}

type Body<Payload, Deps> = (payload: Payload, work: Work<Deps>) => ObservableInput<unknown> | void
type Flatten = <T, R>(start: (value: T) => Observable<R>) => OperatorFunction<T, R>

/** Whoever changes the signed-in user says so here, and the work of the last one ends at once. */
export const ownerChanged$ = new Subject<void>()

const userOf = (deps: WorkDeps) => deps.getCurrentUserId?.() ?? ''

const run = <Payload, Deps extends WorkDeps>(
  body: Body<Payload, Deps>,
  { type: label, payload }: Action<Payload>,
  me: string,
  deps: Deps,
) =>
  new Observable<never>((work) => {
    const end = () => work.complete()
    const ifStillMe =
      <V>(then: (value: V) => void) =>
      (value: V) =>
        userOf(deps) === me ? then(value) : end()

    const request = <T>(call: (me: string) => ObservableInput<T>, retry?: RetryStrategy) =>
      new Promise<T>((resolve, reject) => {
        if (work.closed) return
        const answer$ = defer(() => call(me)).pipe(defaultIfEmpty(undefined as T))
        const tried$ = retry ? answer$.pipe(retryWhen(retry)) : answer$
        work.add(tried$.subscribe({ next: ifStillMe(resolve), error: ifStillMe(reject) }))
      })

    const fail = ifStillMe((error: unknown) => {
      try {
        deps.onFailure(label, error)
      } finally {
        end()
      }
    })

    const begin = ifStillMe(() => {
      work.add(ownerChanged$.subscribe(ifStillMe(() => {})))
      work.add(defer(() => body(payload, { deps, label, request }) ?? EMPTY).subscribe({ error: fail, complete: end }))
    })
    begin(undefined)
  }).pipe(finalizeAction(payload))

const ordered =
  (flatten: Flatten) =>
  <Payload, Deps extends WorkDeps>(body: Body<Payload, Deps>) =>
  (action$: Observable<Action<Payload>>, deps: Deps) =>
    action$.pipe(
      map((action) => ({ action, me: userOf(deps) })), // who asked, also when the work has to queue
      flatten(({ action, me }) => run(body, action, me, deps)),
    )

/** A newer action abandons the older one's work: reads. */
export const latest = ordered(switchMap)
/** One after another: pages, deletions. */
export const inOrder = ordered(concatMap)
/** Independent of each other: uploads. */
export const sideBySide = ordered(mergeMap)
