import { NavigationContext } from '@react-navigation/native'
import { type ContextType, useCallback, useContext, useSyncExternalStore } from 'react'

/** Whether the screen around the caller is the one in front. What stands outside of all screens always is. */
export const useIsInFront = () => useIsFocused(useContext(NavigationContext))

/** The same for what a tab bar holds: whether the screen around all its tabs is in front. */
export const useAreTabsInFront = () => useIsFocused(useContext(NavigationContext)?.getParent())

const useIsFocused = (navigation: ContextType<typeof NavigationContext>) => {
  const follow = useCallback(
    (redraw: () => void) => {
      const stops = (['focus', 'blur'] as const).map((event) => navigation?.addListener(event, redraw))
      return () => {
        for (const stop of stops) stop?.()
      }
    },
    [navigation],
  )
  return useSyncExternalStore(follow, () => navigation?.isFocused() ?? true)
}
