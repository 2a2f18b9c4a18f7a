import { catchError, type Observable, of } from 'rxjs'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'

/** A catalogue comes in time and usable from the back end, or from the application itself. */
export const orBuiltIn =
  <T>(builtIn: () => T, isUsable?: (answer: T) => boolean) =>
  (answer$: Observable<T>): Observable<T> =>
    answer$.pipe(
      withNetworkTimeout(isUsable),
      catchError(() => of(builtIn())),
    )
