import { BehaviorSubject } from 'rxjs'

const isLoggedIn$ = new BehaviorSubject<boolean | null>(null)

/** Whether somebody is signed in; null until the stored credentials have been examined. */
export const loginState = {
  get isLoggedIn() {
    return isLoggedIn$.value
  },
  /** Announces every value set, repeated ones included. */
  isLoggedIn$: isLoggedIn$.asObservable(),
  setLoggedIn: (isLoggedIn: boolean) => isLoggedIn$.next(isLoggedIn),
}
