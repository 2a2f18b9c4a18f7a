import { BehaviorSubject, distinctUntilChanged } from 'rxjs'

/** A model's state: `subject` holds it, `stream` announces it when it is another one than before. */
export const createState = <State>(initial: State) => {
  const subject = new BehaviorSubject(initial)
  return { subject, stream: subject.pipe(distinctUntilChanged()) }
}
