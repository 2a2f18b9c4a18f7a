import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { startTransition, useCallback, useOptimistic } from 'react'
import { whenDrawn } from '@/platform/when-drawn'

type Navigation = Pick<BottomTabBarProps['navigation'], 'dispatch' | 'getState' | 'isFocused'>

/** The tab that the bar asks for when it is pressed. */
const pressedTab = (navigation: Navigation, action: Parameters<Navigation['dispatch']>[0]) => {
  const name = typeof action === 'object' && action.payload && 'name' in action.payload && action.payload.name
  const { routes, index } = navigation.getState()
  const pressed = routes.findIndex((route) => route.name === name)
  return pressed < 0 ? index : pressed
}

/** Lights a pressed tab up in the very next frame, also on slow phones. Its screens take longer, and follow then. */
export const useQuickTabs = (currentIndex: number, navigation: Navigation) => {
  const [index, lightUp] = useOptimistic(currentIndex)

  const dispatch = useCallback<Navigation['dispatch']>(
    (action) =>
      startTransition(async () => {
        lightUp(pressedTab(navigation, action))
        await new Promise<void>((drawn) => whenDrawn(drawn))
        // A screen that has opened above the tabs meanwhile stays: changing them beneath it would close it.
        if (navigation.isFocused()) navigation.dispatch(action)
      }),
    [navigation, lightUp],
  )

  return { index, dispatch }
}
