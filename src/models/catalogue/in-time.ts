import { map, type Observable, timeout } from 'rxjs'
import { config } from '@/core/configuration'

/** A catalogue that comes in time and is usable. Anything else is a failure, and what is held stays. */
export const inTime =
  <T>(isUsable: (answer: T) => boolean = () => true) =>
  (answer$: Observable<T>): Observable<T> =>
    answer$.pipe(
      timeout({ first: config.config.networkTimeout }),
      map((answer) => {
        if (!isUsable(answer)) throw new Error('Unusable catalogue')
        return answer
      }),
    )
