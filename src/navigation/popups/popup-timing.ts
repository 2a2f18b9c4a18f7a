import { BehaviorSubject, merge, Observable, of, switchMap, take, timer } from 'rxjs'
import { MINUTE, SECOND } from '@/core/utilities/duration'
import { whenNotTyping } from '@/platform/touch/typing'
import { Navigator, navigator } from '../navigator'

/** Closing one thing often opens the next, as the question where a photo comes from opens the library. */
const PAUSE = SECOND
/** Whoever opens and closes nothing for so long has put the phone away. */
const LONGEST_USE = 2 * MINUTE

const uses = new BehaviorSubject(0)

/** For whatever a popup would close, or come before, while somebody is busy with it. The returned function ends that. */
export const delayPopups = () => {
  uses.next(uses.value + 1)
  return () => uses.next(uses.value - 1)
}

/** Sheets, boxes and viewers that are screens of their own. */
const isModal = (options: { presentation?: string } = {}) => options.presentation === 'transparentModal'

const isInUse = () => uses.value > 0 || isModal(navigator.getCurrentOptions?.())

const notTyping$ = new Observable<void>((subscriber) =>
  whenNotTyping(() => {
    subscriber.next()
    subscriber.complete()
  }),
)

/** Tells once when a popup disturbs nobody: it takes away the keyboard, and the sheet in which somebody chooses. */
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
