import { NavigationContext } from '@react-navigation/native'
import { useContext, useMemo, useSyncExternalStore } from 'react'
import type { Observable } from 'rxjs'
import { whenRendered } from '@/platform/timing/when-rendered'

const neverTold = () => () => {}

const behind = new Set<() => void>()

/** Rerenders the components of covered screens, after the focused screen has been updated. */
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
 * Returns the current value of a stream. If `isFollowed` is true, the component rerenders when the value changes. The
 * stream has to emit as soon as it is subscribed to.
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
