import { NavigationContext } from '@react-navigation/native'
import { type ContextType, useCallback, useContext, useSyncExternalStore } from 'react'

/** Whether the screen around the caller is the one in front. What stands outside of all screens always is. */
export const useIsScreenFocused = () => useIsFocused(useContext(NavigationContext))

/** The same for what a tab bar holds: whether the screen around all its tabs is in front. */
export const useAreTabsFocused = () => useIsFocused(useContext(NavigationContext)?.getParent())

type Navigation = ContextType<typeof NavigationContext>

/** Whether a tab is the open one, also while something lies above all tabs. */
const isOpenTab = (tab: Navigation, inner: Navigation) => {
  const { routes, index } = tab?.getState() ?? { routes: [], index: 0 }
  return routes[index]?.state?.key === inner?.getState().key
}

/** Whether something lies above the open tab, around which the calling screen of that tab can still be seen. */
export const useIsScreenCovered = () => {
  const navigation = useContext(NavigationContext)
  const tab = navigation?.getParent()
  return !useIsFocused(tab) && isOpenTab(tab, navigation)
}

const useIsFocused = (navigation: Navigation) => {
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
