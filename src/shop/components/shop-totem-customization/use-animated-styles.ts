import { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { deviceWidth, scaleSize, scaleSizeByHeight } from '@/resources/theme'
import { shopTotemCustomizationLimitValue as limit } from './layout'

/** How the scene and what floats over it make room for a list that is scrolled. */
export const useAnimatedStyles = (scrollYOffset: SharedValue<number>) => {
  const along = (atTop: number, risen: number, from = 0) => {
    'worklet'
    return interpolate(scrollYOffset.value, [limit, from], [risen, atTop], 'clamp')
  }

  const scene = useAnimatedStyle(() => ({ transform: [{ scale: along(1, 0.5) }] }))
  const room = useAnimatedStyle(() => ({ transform: [{ translateY: 0.3 * along(0, limit) }] }))
  const sheet = useAnimatedStyle(() => ({ transform: [{ translateY: along(0, limit) }] }))

  const verticalTabsContainerAnimatedStyle = useAnimatedStyle(() => ({
    transform: [
      { translateY: along(0, -scaleSizeByHeight(130)) },
      { translateX: along(0, scaleSize(7)) },
      { scale: along(1, 0.8) },
    ],
  }))
  const rising = () => {
    'worklet'
    return { translateY: along(scaleSizeByHeight(20), -scaleSizeByHeight(170)) }
  }
  const horizontalTabsContainerAnimatedStyle = useAnimatedStyle(() => ({
    transform: [rising(), { translateX: along(0, -deviceWidth, limit / 2) }],
  }))
  const customCartAnimatedStyle = useAnimatedStyle(() => ({ transform: [rising()] }))

  return {
    scene,
    room,
    sheet,
    verticalTabsContainerAnimatedStyle,
    horizontalTabsContainerAnimatedStyle,
    customCartAnimatedStyle,
  }
}
