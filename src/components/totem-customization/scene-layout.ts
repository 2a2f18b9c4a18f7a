import { deviceWidth, hasNotch, scaleSize, scaleSizeByHeight } from '@/resources/theme/metrics'

export const UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN = scaleSizeByHeight(300)
export const UNITY_SCENE_WIDTH_ON_TOTEM_CUSTOMIZATION_SCREEN = deviceWidth
export const UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_OUTFITS_SCREEN = scaleSizeByHeight(hasNotch ? 450 : 425)

/** So far the lower part of the totem's tab rises over the scene: half of its height. */
export const totemCustomizationLimitValue = UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN / 2
/** The same among the outfits, where the scene is larger. */
export const totemCustomizationOutfitsLimitValue = UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_OUTFITS_SCREEN / 2
/** How the scene takes its other size. */
export const totemCustomizationOutfitsAnimationConfig = { duration: 600 }

export const UNITY_SCENE_HEIGHT_ON_SHOP_TOTEM_CUSTOMIZATION_SCREEN = scaleSizeByHeight(520)
export const UNITY_SCENE_WIDTH_ON_SHOP_TOTEM_CUSTOMIZATION_SCREEN = deviceWidth
/** So far the goods rise over the scene. Offsets are negative: the scene moves up. */
export const shopTotemCustomizationLimitValue = -UNITY_SCENE_HEIGHT_ON_SHOP_TOTEM_CUSTOMIZATION_SCREEN / 2

/** In the tab bar the 3D view keeps the proportions that it has on the totem's own screen. */
export const UNITY_SCENE_HEIGHT_IN_NAV_BAR = scaleSize(120)
export const UNITY_SCENE_WIDTH_IN_NAV_BAR =
  (UNITY_SCENE_HEIGHT_IN_NAV_BAR * UNITY_SCENE_WIDTH_ON_TOTEM_CUSTOMIZATION_SCREEN) /
  UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN
