import { interpolate } from 'react-native-reanimated'
import {
  shopTotemCustomizationLimitValue,
  totemCustomizationLimitValue,
  totemCustomizationOutfitsLimitValue,
} from './scene-layout'

const OUTFITS_SCALE = totemCustomizationOutfitsLimitValue / totemCustomizationLimitValue

/** On the totem's tab the scene is larger among the outfits, and makes room for a list that is scrolled. */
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
