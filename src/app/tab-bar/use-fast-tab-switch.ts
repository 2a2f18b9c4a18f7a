import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import type { ViewInstance } from 'react-native'
import { letNavigatorShowTabs, showTabEarly } from '@/platform/screen/tab-screens'
import { whenRendered } from '@/platform/timing/when-rendered'
import { onBackKey } from '@/platform/touch/back-key'

type Navigation = Pick<BottomTabBarProps['navigation'], 'dispatch' | 'getState' | 'isFocused'>
type Action = Parameters<Navigation['dispatch']>[0]

/** The index of the tab that the user has pressed. */
const pressedTab = (navigation: Navigation, action: Action) => {
  const name = typeof action === 'object' && action.payload && 'name' in action.payload && action.payload.name
  const { routes, index } = navigation.getState()
  const pressed = routes.findIndex((route) => route.name === name)
  return pressed < 0 ? index : pressed
}

/**
 * Highlights a pressed tab first, and navigates in the next frame. The navigation takes longer, especially on slow
 * phones.
 */
export const useFastTabSwitch = (currentIndex: number, navigation: Navigation) => {
  const [press, setPress] = useState<{ index: number; action: Action }>()
  const index = press?.index ?? currentIndex
  const bar = useRef<ViewInstance>(null)

  useLayoutEffect(() => {
    if (index === currentIndex) letNavigatorShowTabs(bar.current, index)
  }, [index, currentIndex])

  useEffect(() => {
    if (!press) return
    const stopWaiting = whenRendered(() => {
      // If another screen has opened above the tabs, the tab stays the same. Changing the tab would close that screen.
      if (navigation.isFocused()) navigation.dispatch(press.action)
      setPress(undefined)
    })
    const stopBackKey = onBackKey(() => {
      setPress(undefined)
      return true
    })
    return () => {
      stopWaiting()
      stopBackKey()
    }
  }, [press, navigation])

  const dispatch = useCallback<Navigation['dispatch']>(
    (action) => {
      const pressed = pressedTab(navigation, action)
      if (pressed !== navigation.getState().index) showTabEarly(bar.current, pressed)
      setPress({ index: pressed, action })
    },
    [navigation],
  )

  return { bar, index, dispatch }
}
