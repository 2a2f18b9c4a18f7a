import { deviceWidth, hasNotch, scaleSize, scaleSizeByHeight } from '@/resources/theme/metrics'

export const UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN = scaleSizeByHeight(300)
export const UNITY_SCENE_WIDTH_ON_TOTEM_CUSTOMIZATION_SCREEN = deviceWidth
export const UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_OUTFITS_SCREEN = scaleSizeByHeight(hasNotch ? 450 : 425)

/** How far the content below the 3D scene can be scrolled over the scene. */
export const totemCustomizationLimitValue = UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN / 2
/** How far the list of outfits can be scrolled over the 3D scene. */
export const totemCustomizationOutfitsLimitValue = UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_OUTFITS_SCREEN / 2
/** The animation of the 3D scene's size, and of the controls around the scene. */
export const totemCustomizationOutfitsAnimationConfig = { duration: 600 }

export const UNITY_SCENE_HEIGHT_ON_SHOP_TOTEM_CUSTOMIZATION_SCREEN = scaleSizeByHeight(520)
export const UNITY_SCENE_WIDTH_ON_SHOP_TOTEM_CUSTOMIZATION_SCREEN = deviceWidth
/** How far the outfits in the shop can be scrolled over the 3D scene. Negative, because the outfits move up. */
export const shopTotemCustomizationLimitValue = -UNITY_SCENE_HEIGHT_ON_SHOP_TOTEM_CUSTOMIZATION_SCREEN / 2

/** The size of the 3D view in the tab bar. It has the same proportions as on the totem's own screen. */
export const UNITY_SCENE_HEIGHT_IN_NAV_BAR = scaleSize(120)
export const UNITY_SCENE_WIDTH_IN_NAV_BAR =
  (UNITY_SCENE_HEIGHT_IN_NAV_BAR * UNITY_SCENE_WIDTH_ON_TOTEM_CUSTOMIZATION_SCREEN) /
  UNITY_SCENE_HEIGHT_ON_TOTEM_CUSTOMIZATION_SCREEN
