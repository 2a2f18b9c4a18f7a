import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { startTransition, useCallback, useLayoutEffect, useOptimistic, useRef } from 'react'
import type { ViewInstance } from 'react-native'
import { leaveTabsToNavigator, showTabAhead } from '@/platform/screen/tab-screens'
import { whenDrawn } from '@/platform/timing/when-drawn'

type Navigation = Pick<BottomTabBarProps['navigation'], 'dispatch' | 'getState' | 'isFocused'>

/** The tab that the bar asks for when it is pressed. */
const pressedTab = (navigation: Navigation, action: Parameters<Navigation['dispatch']>[0]) => {
  const name = typeof action === 'object' && action.payload && 'name' in action.payload && action.payload.name
  const { routes, index } = navigation.getState()
  const pressed = routes.findIndex((route) => route.name === name)
  return pressed < 0 ? index : pressed
}

/**
 * Lights a pressed tab up in the very next frame, also on slow phones, and shows its screens if it can. All else that
 * changes with the tab takes longer, and follows then.
 */
export const useQuickTabs = (currentIndex: number, navigation: Navigation) => {
  const [index, lightUp] = useOptimistic(currentIndex)
  const bar = useRef<ViewInstance>(null)

  useLayoutEffect(() => {
    if (index === currentIndex) leaveTabsToNavigator(bar.current, index)
  }, [index, currentIndex])

  const dispatch = useCallback<Navigation['dispatch']>(
    (action) => {
      const pressed = pressedTab(navigation, action)
      if (pressed !== navigation.getState().index) showTabAhead(bar.current, pressed)
      startTransition(async () => {
        lightUp(pressed)
        await new Promise<void>((drawn) => whenDrawn(drawn))
        // A screen that has opened above the tabs meanwhile stays: changing them beneath it would close it.
        if (navigation.isFocused()) navigation.dispatch(action)
      })
    },
    [navigation, lightUp],
  )

  return { bar, index, dispatch }
}
