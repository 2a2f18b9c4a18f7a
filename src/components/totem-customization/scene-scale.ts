import { interpolate } from 'react-native-reanimated'
import {
  shopTotemCustomizationLimitValue,
  totemCustomizationLimitValue,
  totemCustomizationOutfitsLimitValue,
} from './scene-layout'

const OUTFITS_SCALE = totemCustomizationOutfitsLimitValue / totemCustomizationLimitValue

/**
 * Returns the scale of the 3D scene on the totem's tab. The scene is larger while the outfits are open. While the user
 * scrolls down, the scene shrinks.
 */
export const getTotemSceneScale = (scrollYOffset: number, outfitsProgress: number) => {
  'worklet'
  const fullSize = interpolate(outfitsProgress, [0, 1], [1, OUTFITS_SCALE])
  const limit = totemCustomizationLimitValue * fullSize
  return fullSize * interpolate(scrollYOffset, [0, limit], [1, 0.5], 'clamp')
}

export const getShopSceneScale = (scrollYOffset: number) => {
  'worklet'
  return interpolate(scrollYOffset, [shopTotemCustomizationLimitValue, 0], [0.5, 1], 'clamp')
}
