import { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { deviceWidth, scaleSize, scaleSizeByHeight } from '@/resources/theme'
import { shopTotemCustomizationLimitValue as limit, restingShift } from './layout'

const along = (offset: number, atTop: number, risen: number, from = 0) => {
  'worklet'
  return interpolate(offset, [limit, from], [risen, atTop], 'clamp')
}
/** As far as the sheet, on whose edge they stand. */
const rising = (offset: number) => {
  'worklet'
  return { translateY: restingShift + along(offset, 0, limit) }
}

/** How the scene and what floats over it make room for a list that is scrolled. */
export const useAnimatedStyles = (offset: SharedValue<number>) => {
  const scene = useAnimatedStyle(() => ({ transform: [{ scale: along(offset.value, 1, 0.5) }] }))
  const room = useAnimatedStyle(() => ({ transform: [{ translateY: 0.3 * along(offset.value, 0, limit) }] }))
  const sheet = useAnimatedStyle(() => ({ transform: [{ translateY: along(offset.value, 0, limit) }] }))

  const verticalTabsContainerAnimatedStyle = useAnimatedStyle(() => ({
    transform: [
      { translateY: along(offset.value, 0, -scaleSizeByHeight(195)) },
      { translateX: along(offset.value, 0, scaleSize(7)) },
      { scale: along(offset.value, 1, 0.65) },
    ],
  }))
  const horizontalTabsContainerAnimatedStyle = useAnimatedStyle(() => ({
    transform: [rising(offset.value), { translateX: along(offset.value, 0, -deviceWidth, limit / 2) }],
  }))
  const customCartAnimatedStyle = useAnimatedStyle(() => ({ transform: [rising(offset.value)] }))

  return {
    scene,
    room,
    sheet,
    verticalTabsContainerAnimatedStyle,
    horizontalTabsContainerAnimatedStyle,
    customCartAnimatedStyle,
  }
}
