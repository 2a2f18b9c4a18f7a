import { BehaviorSubject } from 'rxjs'

const isInitialized$ = new BehaviorSubject(false)

/**
 * Whether the application may render its screens. This is false during the launch, and for a moment after a change of
 * the API host.
 */
export const bootstrap = {
  get isInitialized() {
    return isInitialized$.value
  },
  isInitialized$: isInitialized$.asObservable(),
  setInitialized: (isInitialized: boolean) => isInitialized$.next(isInitialized),
}
