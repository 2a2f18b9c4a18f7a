import {
  AsyncSubject,
  concat,
  defer,
  EMPTY,
  ignoreElements,
  Observable,
  type ObservableInput,
  takeUntil,
  timer,
} from 'rxjs'

const PATIENCE = 5000

/**
 * Lets writes with the same key leave one after the other, so that they arrive in order. One without an answer holds up
 * the others for some seconds only.
 */
export const createTurns = () => {
  const last = new Map<string, Observable<never>>()

  return <T>(key: string, write: () => ObservableInput<T>) =>
    new Observable<T>((listener) => {
      const before$ = last.get(key) ?? EMPTY
      const ended$ = new AsyncSubject<never>()
      last.set(key, ended$)
      // When all end at once, at a sign-out, none may take this as its turn.
      listener.add(() =>
        queueMicrotask(() => {
          ended$.complete()
          if (last.get(key) === ended$) last.delete(key)
        }),
      )
      return concat(before$.pipe(takeUntil(timer(PATIENCE)), ignoreElements()), defer(write)).subscribe(listener)
    })
}
