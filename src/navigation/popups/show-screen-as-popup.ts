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

/** Whether the popup with this callback is still open, either focused or below the focused screen. */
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
 * Opens a screen as a popup. The returned stream completes when the popup has closed, or at once if the screen doesn't
 * exist.
 */
export const showScreenAsPopup = (...[route, params]: Destination<PopupRoute>): Observable<true> =>
  defer(() => {
    const completed$ = new Subject<void>()
    const onComplete = () => completed$.next()

    const refused$ = Navigator.navigatorReady$.pipe(
      first(Boolean),
      // Loads the screen's code first, because without it, only a dimmed background would appear.
      switchMap(() => loadScreenCode(route)),
      switchMap(() => canInterrupt$), // waits again, because the user may have started to type in the meantime
      switchMap(() => isNavigationAllowed$),
      first(Boolean),
      switchMap(() => (openRoute(route, { ...params, onComplete }) ? EMPTY : of(true))),
    )
    const gone$ = Navigator.navigationState$.pipe(
      map((state) => isOpen(onComplete, state)),
      skipWhile((isStillOpen) => !isStillOpen),
      filter((isStillOpen) => !isStillOpen),
    )
    // Some screens call `onComplete` before they go back. The next popup has to wait for this, because otherwise going
    // back would close the next popup.
    const closed$ = completed$.pipe(
      observeOn(asyncScheduler),
      tap(() => isInFront(onComplete) && Navigator.pop()),
    )
    return merge(gone$, closed$, refused$).pipe(
      take(1),
      map(() => true as const),
    )
  })
