import { useMemo, useSyncExternalStore } from 'react'
import type { Observable } from 'rxjs'

/** The current value of a stream that has one, such as a model's; draws again when it is another one. */
export const useStream = <T>(stream$: Observable<T>): T => {
  const cell = useMemo(() => {
    let value!: T
    const follow = (redraw?: () => void) =>
      stream$.subscribe((next) => {
        if (next === value) return
        value = next
        redraw?.()
      })
    follow().unsubscribe()
    return {
      read: () => value,
      subscribe: (redraw: () => void) => {
        const following = follow(redraw)
        return () => following.unsubscribe()
      },
    }
  }, [stream$])
  return useSyncExternalStore(cell.subscribe, cell.read)
}
