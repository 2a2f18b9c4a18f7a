import { NavigationContext } from '@react-navigation/native'
import { type ContextType, useCallback, useContext, useSyncExternalStore } from 'react'

/** Whether the calling component's screen is focused. Always true outside of screens. */
export const useIsScreenFocused = () => useIsFocused(useContext(NavigationContext))

/** Whether the screen that contains all tabs is focused. Used in the tab bar. */
export const useAreTabsFocused = () => useIsFocused(useContext(NavigationContext)?.getParent())

type Navigation = ContextType<typeof NavigationContext>

/** Whether a tab is the selected one. Another screen may cover all tabs. */
const isOpenTab = (tab: Navigation, inner: Navigation) => {
  const { routes, index } = tab?.getState() ?? { routes: [], index: 0 }
  return routes[index]?.state?.key === inner?.getState().key
}

/** Whether another screen covers all tabs, and the calling component is in the selected tab. */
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
