import { catchError, concatMap, EMPTY, type Observable, Subject, startWith, switchMap } from 'rxjs'
import { createService } from '@/core/create-service'
import { errorForLog } from '@/core/errors'
import { signedOut$ } from '@/models/auth/auth-news'
import { canInterrupt$ } from './popup-timing'

/** A function that opens a popup. The returned stream completes when the popup has closed. */
export type PopupOpener = () => Observable<unknown>

const navigationQueue = new Subject<PopupOpener>()

const reportFailure = (error: unknown) => {
  console.error('A popup failed', errorForLog(error))
  return EMPTY
}

/** Shows popups one at a time, in the order in which they were added. A sign-out removes waiting popups. */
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
    /** Adds a popup to the queue. Does nothing if the service isn't started. */
    showPopup: (recipe: PopupOpener) => navigationQueue.next(recipe),
  },
)
