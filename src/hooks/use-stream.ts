import { useMemo, useSyncExternalStore } from 'react'
import type { Observable } from 'rxjs'

const neverTold = () => () => {}

/**
 * The current value of a stream that has one, such as a model's; draws again when it is another one. While it isn't
 * followed, the value stays as it was.
 */
export const useStream = <T>(stream$: Observable<T>, isFollowed = true): T => {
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
  return useSyncExternalStore(isFollowed ? cell.subscribe : neverTold, cell.read)
}
