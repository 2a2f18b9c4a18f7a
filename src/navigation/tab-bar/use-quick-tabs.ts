import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { startTransition, useMemo, useOptimistic } from 'react'

type Navigation = BottomTabBarProps['navigation']

const nextFrame = () => new Promise<void>((drawn) => requestAnimationFrame(() => setTimeout(drawn)))

/** The tab that the bar asks for when it is pressed. */
const pressedTab = (navigation: Navigation, action: Parameters<Navigation['dispatch']>[0]) => {
  const name = typeof action === 'object' && action.payload && 'name' in action.payload && action.payload.name
  const { routes, index } = navigation.getState()
  const pressed = routes.findIndex((route) => route.name === name)
  return pressed < 0 ? index : pressed
}

/** Lights a pressed tab up in the very next frame, also on slow phones. Its screens take longer, and follow then. */
export const useQuickTabs = (props: BottomTabBarProps): BottomTabBarProps => {
  const { state, navigation } = props
  const [index, lightUp] = useOptimistic(state.index)

  const quickNavigation = useMemo(
    (): Navigation => ({
      ...navigation,
      dispatch: (action) =>
        startTransition(async () => {
          lightUp(pressedTab(navigation, action))
          await nextFrame()
          navigation.dispatch(action)
        }),
    }),
    [navigation, lightUp],
  )

  return { ...props, state: { ...state, index }, navigation: quickNavigation }
}
