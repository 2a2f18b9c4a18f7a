import { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { shopTotemCustomizationLimitValue as limit } from '@/components/totem-customization/scene-layout'
import { scaleInShop } from '@/components/totem-customization/scene-scale'
import { deviceWidth, scaleSize, scaleSizeByHeight } from '@/resources/theme'
import { restingShift } from './layout'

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
  const scene = useAnimatedStyle(() => ({ transform: [{ scale: scaleInShop(offset.value) }] }))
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
