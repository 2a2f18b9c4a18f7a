import { Observable } from 'rxjs'
import { whenRendered } from '@/platform/timing/when-rendered'

/** What is on the screen shows all that was done so far. What takes longer than a frame waits for that. */
export const rendered$ = new Observable<void>((waiting) =>
  whenRendered(() => {
    waiting.next()
    waiting.complete()
  }),
)
