import { catchError, map, type Observable, of, timeout } from 'rxjs'
import { config } from '@/core/configuration'

/** A catalogue comes in time and usable from the back end, or from the application itself. */
export const orBuiltIn =
  <T>(builtIn: () => T, isUsable: (answer: T) => boolean = () => true) =>
  (answer$: Observable<T>): Observable<T> =>
    answer$.pipe(
      timeout({ first: config.config.networkTimeout }),
      map((answer) => {
        if (!isUsable(answer)) throw new Error('Unusable catalogue')
        return answer
      }),
      catchError(() => of(builtIn())),
    )
