import { AsyncSubject, concat, defer, EMPTY, Observable, type ObservableInput } from 'rxjs'

/** In ms. After this time, the next request is sent without waiting for the previous response. */
const PATIENCE = 5000

/** Returns a function that sends requests with the same key one after another, so that they usually arrive in order. */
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
      // A sign-out cancels all waiting requests. Without this short delay, a cancelled request would start the next
      // one.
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
