import { BehaviorSubject, distinctUntilChanged, map } from 'rxjs'

/**
 * Creates the state of a model. Change it through `subject`, observe it with `stream`, and get it from `current.state`.
 */
export const createState = <State>(initial: State) => {
  const subject = new BehaviorSubject(initial)
  const current = {
    get state() {
      return subject.value
    },
  }
  // If a subscriber changes the state, the other subscribers could receive the old state after the new one. To avoid
  // this, `stream` always emits the current state.
  const stream = subject.pipe(
    map(() => subject.value),
    distinctUntilChanged(),
  )
  return { subject, stream, current }
}
