import {
  totemCustomizationLimitValue,
  totemCustomizationOutfitsLimitValue,
  UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN,
} from '@/components/totem-customization/scene-layout'
import { isIphoneX, scaleSize, scaleSizeByHeight } from '@/resources/theme'
import { TOTEM_SCREEN_HEADER_HEIGHT } from '@/totem/components/header-height'

export const TOTEM_SCREEN_UNITY_SCENE_PADDING_TOP = scaleSizeByHeight(10)
export const totemSceneTop = TOTEM_SCREEN_HEADER_HEIGHT + TOTEM_SCREEN_UNITY_SCENE_PADDING_TOP

// On short phones the first row of treats would lie behind the tab bar otherwise.
export const totemNeedBarHeight = Math.min(scaleSize(25), scaleSizeByHeight(25))
export const totemNeedBarSpacing = Math.min(scaleSize(10), scaleSizeByHeight(10))
export const totemNeedBarsPaddingTop = scaleSizeByHeight(10) + TOTEM_SCREEN_UNITY_SCENE_PADDING_TOP
const barsHeight = totemNeedBarsPaddingTop + 3 * (totemNeedBarHeight + totemNeedBarSpacing)
const paddingFromProgressBars = isIphoneX ? scaleSizeByHeight(14) : 0

/** Where the list is cut off when it is scrolled, and where it begins: under the bars, or under the larger scene. */
export const treatsListSpacing = {
  marginTop: totemCustomizationLimitValue,
  paddingTop: totemCustomizationLimitValue + paddingFromProgressBars,
}
export const outfitsListSpacing = {
  marginTop: totemCustomizationOutfitsLimitValue - scaleSizeByHeight(110),
  paddingTop: totemCustomizationOutfitsLimitValue + paddingFromProgressBars,
}

export const totemSheetRadius = scaleSize(20)
/** The upper edge of the sheet that lies over the room. */
export const totemSheetTop = totemSceneTop + UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN
export const totemSheetTopForOutfits =
  TOTEM_SCREEN_HEADER_HEIGHT +
  barsHeight +
  outfitsListSpacing.marginTop +
  outfitsListSpacing.paddingTop -
  scaleSizeByHeight(28)

/** How long a treat flies to the totem. Whatever it causes is seen when it has arrived. */
export const TREAT_FLIGHT_TIME = 450
