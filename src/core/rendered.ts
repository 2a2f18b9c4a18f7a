import { Observable } from 'rxjs'
import { whenDrawn } from '@/platform/timing/when-drawn'

/** What is on the screen shows all that was done so far. What takes longer than a frame waits for that. */
export const rendered$ = new Observable<void>((waiting) =>
  whenDrawn(() => {
    waiting.next()
    waiting.complete()
  }),
)
