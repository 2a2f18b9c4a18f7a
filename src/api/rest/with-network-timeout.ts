import { map, type Observable, throwError, timeout } from 'rxjs'
import { config } from '@/core/configuration'
import { RestError } from './send-request'

const tooLate = () => throwError(() => new RestError('The server gave no answer in time'))

/** Emits the response if it arrives in time and `isUsable` returns true. Otherwise, the stream fails. */
export const withNetworkTimeout =
  <T>(isUsable: (answer: T) => boolean = () => true) =>
  (answer$: Observable<T>): Observable<T> =>
    answer$.pipe(
      timeout({ first: config.config.networkTimeout, with: tooLate }),
      map((answer) => {
        if (!isUsable(answer)) throw new Error('Unusable answer')
        return answer
      }),
    )
