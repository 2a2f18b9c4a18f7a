import { deviceWidth, scaleSize, scaleSizeByHeight } from '@/resources/theme'

/** In the tab bar the 3D view keeps the proportions that it has on the totem's own screen. */
export const UNITY_SCENE_HEIGHT_IN_NAV_BAR = scaleSize(120)
export const UNITY_SCENE_WIDTH_IN_NAV_BAR = (UNITY_SCENE_HEIGHT_IN_NAV_BAR * deviceWidth) / scaleSizeByHeight(300)

/** What lies over what where the 3D view overlaps the screens. */
export const zIndex = { unityContainer: 10, navigationButtons: 11 }
