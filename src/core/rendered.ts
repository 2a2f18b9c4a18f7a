import { Observable } from 'rxjs'
import { whenRendered } from '@/platform/timing/when-rendered'

/**
 * Emits once, when the screen shows all changes so far, or after about a second. Wait for this before you start slow
 * work, because slow work delays rendering.
 */
export const rendered$ = new Observable<void>((waiting) =>
  whenRendered(() => {
    waiting.next()
    waiting.complete()
  }),
)
