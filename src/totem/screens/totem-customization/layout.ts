import {
  totemCustomizationLimitValue,
  totemCustomizationOutfitsLimitValue,
  UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN,
} from '@/components/totem-customization/scene-layout'
import { isIphoneX, scaleSize, scaleSizeByHeight } from '@/resources/theme'
import { TOTEM_SCREEN_HEADER_HEIGHT } from '@/totem/components/header-height'

export const TOTEM_SCREEN_UNITY_SCENE_PADDING_TOP = scaleSizeByHeight(10)
export const totemSceneTop = TOTEM_SCREEN_HEADER_HEIGHT + TOTEM_SCREEN_UNITY_SCENE_PADDING_TOP

// The bars for the totem's needs are smaller on short phones. Otherwise, the tab bar would cover the first treats.
export const totemNeedBarHeight = Math.min(scaleSize(25), scaleSizeByHeight(25))
export const totemNeedBarSpacing = Math.min(scaleSize(10), scaleSizeByHeight(10))
export const totemNeedBarsPaddingTop = scaleSizeByHeight(10) + TOTEM_SCREEN_UNITY_SCENE_PADDING_TOP
const barsHeight = totemNeedBarsPaddingTop + 3 * (totemNeedBarHeight + totemNeedBarSpacing)
const paddingFromProgressBars = isIphoneX ? scaleSizeByHeight(14) : 0

/** `marginTop` is the position of the list's upper edge. `paddingTop` is the empty space above the tabs in the list. */
export const treatsListSpacing = {
  marginTop: totemCustomizationLimitValue,
  paddingTop: totemCustomizationLimitValue + paddingFromProgressBars,
}
export const outfitsListSpacing = {
  marginTop: totemCustomizationOutfitsLimitValue - scaleSizeByHeight(110),
  paddingTop: totemCustomizationOutfitsLimitValue + paddingFromProgressBars,
}

export const totemSheetRadius = scaleSize(20)
/** In points. The upper edge of the sheet that covers the lower part of the totem's room. */
export const totemSheetTop = totemSceneTop + UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN
export const totemSheetTopForOutfits =
  TOTEM_SCREEN_HEADER_HEIGHT +
  barsHeight +
  outfitsListSpacing.marginTop +
  outfitsListSpacing.paddingTop -
  scaleSizeByHeight(28)

/** In ms. How long a treat flies to the totem. The treat's effects are animated afterwards. */
export const TREAT_FLIGHT_TIME = 450
