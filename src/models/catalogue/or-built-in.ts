import { catchError, type Observable, of } from 'rxjs'
import { inTime } from '@/api/rest/in-time'

/** A catalogue comes in time and usable from the back end, or from the application itself. */
export const orBuiltIn =
  <T>(builtIn: () => T, isUsable?: (answer: T) => boolean) =>
  (answer$: Observable<T>): Observable<T> =>
    answer$.pipe(
      inTime(isUsable),
      catchError(() => of(builtIn())),
    )
