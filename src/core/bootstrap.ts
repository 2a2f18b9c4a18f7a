import { BehaviorSubject } from 'rxjs'

const isInitialized$ = new BehaviorSubject(false)

/** Whether the start-up chain has ended. The root component shows the application while it is true. */
export const bootstrap = {
  get isInitialized() {
    return isInitialized$.value
  },
  isInitialized$: isInitialized$.asObservable(),
  setInitialized: (isInitialized: boolean) => isInitialized$.next(isInitialized),
}
