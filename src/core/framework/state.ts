import { BehaviorSubject, distinctUntilChanged, map } from 'rxjs'

/**
 * A model's state. `subject` holds it, `stream` announces it when it is another one than before, and `current.state`
 * is what others may read of it.
 */
export const createState = <State>(initial: State) => {
  const subject = new BehaviorSubject(initial)
  const current = {
    get state() {
      return subject.value
    },
  }
  // A listener may change the state again before all have heard of the last change: nobody is left with that one.
  const stream = subject.pipe(
    map(() => subject.value),
    distinctUntilChanged(),
  )
  return { subject, stream, current }
}
