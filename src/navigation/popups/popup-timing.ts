import { BehaviorSubject, merge, Observable, of, switchMap, take, timer } from 'rxjs'
import { MINUTE, SECOND } from '@/core/utilities/duration'
import { whenNotTyping } from '@/platform/touch/typing'
import { Navigator, navigator } from '../navigator'

/** In ms. After a sheet has closed, popups wait this long, because the next sheet often opens at once. */
const PAUSE = SECOND
/**
 * In ms. If the user opens and closes nothing for this time, a popup may open above a sheet, because the user probably
 * isn't using the phone.
 */
const LONGEST_USE = 2 * MINUTE

const uses = new BehaviorSubject(0)

/**
 * Makes popups wait until the returned function is called, or until `LONGEST_USE` has passed. Call this when a popup
 * would disturb the user.
 */
export const delayPopups = () => {
  uses.next(uses.value + 1)
  return () => uses.next(uses.value - 1)
}

/** Whether the screen opens above the previous one without replacing it, as sheets and dialogs do. */
const isModal = (options: { presentation?: string } = {}) => options.presentation === 'transparentModal'

const isInUse = () => uses.value > 0 || isModal(navigator.getCurrentOptions?.())

const notTyping$ = new Observable<void>((subscriber) =>
  whenNotTyping(() => {
    subscriber.next()
    subscriber.complete()
  }),
)

/** Emits once, as soon as a popup may open. Waits while the user is typing or uses a sheet. */
export const canInterrupt$: Observable<unknown> = notTyping$.pipe(
  switchMap(() => {
    if (!isInUse()) return of(undefined)
    return merge(uses, Navigator.navigationState$).pipe(
      switchMap(() =>
        isInUse()
          ? timer(LONGEST_USE).pipe(switchMap(() => notTyping$))
          : timer(PAUSE).pipe(switchMap(() => canInterrupt$)),
      ),
      take(1),
    )
  }),
)
