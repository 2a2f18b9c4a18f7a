import { AsyncSubject, concat, defer, EMPTY, Observable, type ObservableInput } from 'rxjs'

const PATIENCE = 5000

/**
 * Lets writes with the same key leave one after the other, so that they arrive in order. Each that gets no answer holds
 * up the next one for some seconds only.
 */
export const createSendQueue = () => {
  const last = new Map<string, Observable<never>>()

  return <T>(key: string, write: () => ObservableInput<T>) =>
    new Observable<T>((listener) => {
      const before$ = last.get(key) ?? EMPTY
      const over$ = new AsyncSubject<never>()
      last.set(key, over$)
      const makeRoom = () => {
        over$.complete()
        if (last.get(key) === over$) last.delete(key)
      }
      let timer: ReturnType<typeof setTimeout>
      // When all end at once, at a sign-out, none may take this as its turn.
      listener.add(() => {
        clearTimeout(timer)
        queueMicrotask(makeRoom)
      })
      const written$ = defer(() => {
        timer = setTimeout(makeRoom, PATIENCE)
        return write()
      })
      return concat(before$, written$).subscribe(listener)
    })
}
