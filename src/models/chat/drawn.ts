import { Observable } from 'rxjs'
import { whenDrawn } from '@/platform/timing/when-drawn'

/** What is on the screen shows all that was done so far. To store and send a message takes longer than a frame, so that waits. */
export const drawn$ = new Observable<void>((waiting) =>
  whenDrawn(() => {
    waiting.next()
    waiting.complete()
  }),
)
