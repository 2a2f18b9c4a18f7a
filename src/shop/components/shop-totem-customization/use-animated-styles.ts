import { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { getShopSceneScale } from '@/components/totem-customization/scene-scale'
import { deviceWidth, scaleSize, scaleSizeByHeight } from '@/resources/theme'
import { getOutfitsScrollRange, shopControlsShift } from './layout'

/** Shrinks the totem and moves the controls around it when the user scrolls the list over them. */
export const useAnimatedStyles = (offset: SharedValue<number>, lowered: number) => {
  const limit = -getOutfitsScrollRange(lowered)
  const columnShift = lowered - scaleSizeByHeight(195)
  const along = (y: number, atTop: number, risen: number, from = 0) => {
    'worklet'
    return interpolate(y, [limit, from], [risen, atTop], 'clamp')
  }
  /** The item strip and the cart button stay at the sheet's upper edge. */
  const rising = (y: number) => {
    'worklet'
    return { translateY: shopControlsShift + along(y, 0, limit) }
  }

  const scene = useAnimatedStyle(() => ({ transform: [{ scale: getShopSceneScale(offset.value) }] }))
  const room = useAnimatedStyle(() => ({ transform: [{ translateY: 0.3 * along(offset.value, 0, limit) }] }))
  const sheet = useAnimatedStyle(() => ({ transform: [{ translateY: along(offset.value, 0, limit) }] }))

  const verticalTabsContainerAnimatedStyle = useAnimatedStyle(() => ({
    transform: [
      { translateY: along(offset.value, 0, columnShift) },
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
