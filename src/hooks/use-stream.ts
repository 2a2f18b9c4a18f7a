import { NavigationContext } from '@react-navigation/native'
import { useContext, useMemo, useSyncExternalStore } from 'react'
import type { Observable } from 'rxjs'
import { whenRendered } from '@/platform/timing/when-rendered'

const neverTold = () => () => {}

const behind = new Set<() => void>()

/** What lies behind the screen in front is drawn again once that one shows what has happened. */
const redrawBehind = (redraw: () => void) => {
  if (behind.size === 0) {
    whenRendered(() => {
      const redraws = [...behind]
      behind.clear()
      for (const redraw of redraws) redraw()
    })
  }
  behind.add(redraw)
}

/**
 * The current value of a stream that has one, such as a model's; draws again when it is another one. While it isn't
 * followed, the value stays as it was.
 */
export const useStream = <T>(stream$: Observable<T>, isFollowed = true): T => {
  const screen = useContext(NavigationContext)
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
        const following = follow(() => (screen?.isFocused() === false ? redrawBehind(redraw) : redraw()))
        return () => {
          following.unsubscribe()
          behind.delete(redraw)
        }
      },
    }
  }, [stream$, screen])
  return useSyncExternalStore(isFollowed ? cell.subscribe : neverTold, cell.read)
}
