import { BehaviorSubject, distinctUntilChanged } from 'rxjs'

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
  return { subject, stream: subject.pipe(distinctUntilChanged()), current }
}
