import { catchError, concatMap, EMPTY, type Observable, Subject, startWith, switchMap } from 'rxjs'
import { createService } from '@/core/create-service'
import { errorForLog } from '@/core/errors'
import { signedOut$ } from '@/models/auth/auth-news'
import { canInterrupt$ } from './popup-timing'

/** Opens a popup when called; the stream completes when the popup is over. Its values don't matter. */
export type PopupOpener = () => Observable<unknown>

const navigationQueue = new Subject<PopupOpener>()

const reportFailure = (error: unknown) => {
  console.error('A popup failed', errorForLog(error))
  return EMPTY
}

/** Shows popups one at a time, in the order raised. They belong to the user they were raised for. */
export const PopupProvider = Object.assign(
  createService(() =>
    signedOut$
      .pipe(
        startWith(undefined),
        switchMap(() =>
          navigationQueue.pipe(concatMap((recipe) => canInterrupt$.pipe(switchMap(recipe), catchError(reportFailure)))),
        ),
      )
      .subscribe(),
  ),
  {
    /** A popup raised while nothing is started is lost. */
    showPopup: (recipe: PopupOpener) => navigationQueue.next(recipe),
  },
)
