import {
  asyncScheduler,
  defer,
  EMPTY,
  filter,
  first,
  map,
  merge,
  type Observable,
  observeOn,
  of,
  Subject,
  skipWhile,
  switchMap,
  take,
  tap,
} from 'rxjs'
import { isNavigationAllowed$ } from '../navigation-block'
import { type AnyNavigationState, Navigator, navigator, openRoute } from '../navigator'
import type { Destination, PopupRoute } from '../route-params'
import { loadScreenCode } from '../screen-code'
import { canInterrupt$ } from './popup-timing'

/** Whether the screen that was given this callback is open: in front, or where going back leads to. */
const isOpen = (onComplete: () => void, state?: AnyNavigationState): boolean =>
  (state?.routes ?? []).some(({ params, state: inner }, index) => {
    if (state?.type === 'tab' && index !== state.index) return false
    return (params && 'onComplete' in params && params.onComplete === onComplete) || isOpen(onComplete, inner)
  })

const isInFront = (onComplete: () => void) => {
  const params = navigator.getCurrentRoute?.()?.params
  return params !== undefined && 'onComplete' in params && params.onComplete === onComplete
}

/**
 * Opens a screen as a popup; a recipe for the queue returns this. It is over when the screen calls its `onComplete`,
 * when the screen is gone, whatever took it away, or at once when no navigator holds such a screen now.
 */
export const showScreenAsPopup = (...[route, params]: Destination<PopupRoute>): Observable<true> =>
  defer(() => {
    const completed$ = new Subject<void>()
    const onComplete = () => completed$.next()

    const refused$ = Navigator.navigatorReady$.pipe(
      first(Boolean),
      switchMap(() => loadScreenCode(route)), // else there would be nothing but a dimmed screen
      switchMap(() => canInterrupt$), // what it shows may have taken its time to load
      switchMap(() => isNavigationAllowed$),
      first(Boolean),
      switchMap(() => (openRoute(route, { ...params, onComplete }) ? EMPTY : of(true))),
    )
    const gone$ = Navigator.navigationState$.pipe(
      map((state) => isOpen(onComplete, state)),
      skipWhile((isStillOpen) => !isStillOpen),
      filter((isStillOpen) => !isStillOpen),
    )
    // Screens call back first and go back after that. The next popup waits for it, else it would be the one to close.
    const closed$ = completed$.pipe(
      observeOn(asyncScheduler),
      tap(() => isInFront(onComplete) && Navigator.pop()),
    )
    return merge(gone$, closed$, refused$).pipe(
      take(1),
      map(() => true as const),
    )
  })
