import { BehaviorSubject } from 'rxjs'

const isLoggedIn$ = new BehaviorSubject<boolean | null>(null)

/** Whether a user is signed in. Null at launch, until this is known. */
export const loginState = {
  get isLoggedIn() {
    return isLoggedIn$.value
  },
  /** Emits the current value, and then each value that is set. Equal values aren't skipped. */
  isLoggedIn$: isLoggedIn$.asObservable(),
  setLoggedIn: (isLoggedIn: boolean) => isLoggedIn$.next(isLoggedIn),
}
