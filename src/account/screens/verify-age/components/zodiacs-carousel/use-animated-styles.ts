import { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { ITEM_WIDTH as W } from '@/account/components/item-size'
import { deviceWidth, scaleSizeByHeight } from '@/resources/theme'

const maxOffset = scaleSizeByHeight(1.6 * deviceWidth)

/**
 * The distances from the middle for which the values below apply. 1 is the width of a sign, and signs on the right are
 * negative.
 */
const places = [-2, -1, 0, 1, 2]
const scales = [0.16, 0.4, 1, 0.4, 0.16]
const opacities = [0.3, 0.5, 1, 0.5, 0.3]
/** Only the name of the sign in the middle is visible. The others would be too small to read. */
const nameOpacities = [0, 0, 1, 0, 0]
const shifts = [-maxOffset, -0.4 * W, 0, 0.4 * W, maxOffset]

/** Returns the style of a zodiac sign in the carousel. Signs further from the middle are smaller and paler. */
export const getZodiacItemStyle = (offsetX: number, index: number) => {
  'worklet'
  const place = offsetX / W - index
  const isVisible = place >= -2 && place <= 3
  const read = (outputs: number[]) => (isVisible ? interpolate(place, places, outputs, 'clamp') : 0)
  return { scale: read(scales), opacity: read(opacities), translateX: read(shifts), nameOpacity: read(nameOpacities) }
}

export const useAnimatedStyles = (offsetX: SharedValue<number>, index: number) => {
  const item = useAnimatedStyle(() => {
    const { scale, opacity, translateX } = getZodiacItemStyle(offsetX.value, index)
    return { opacity, transform: [{ scale }, { translateX }] }
  })
  const name = useAnimatedStyle(() => ({ opacity: getZodiacItemStyle(offsetX.value, index).nameOpacity }))
  return { item, name }
}
