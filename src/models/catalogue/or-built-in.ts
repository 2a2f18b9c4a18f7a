import { catchError, type Observable, of } from 'rxjs'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'

/** Emits the server's response, or the result of `builtIn` if the response is late, invalid or an error. */
export const orBuiltIn =
  <T>(builtIn: () => T, isUsable?: (answer: T) => boolean) =>
  (answer$: Observable<T>): Observable<T> =>
    answer$.pipe(
      withNetworkTimeout(isUsable),
      catchError(() => of(builtIn())),
    )
