import { shopTotemCustomizationLimitValue } from '@/components/totem-customization/scene-layout'
import { tabsCarouselHeight } from '@/components/totem-customization/strip-layout'
import { tabBarBottomOffset, tabBarBottomOffsetWithInset } from '@/navigation/screen-options/tab-bar-styles'
import { platformName } from '@/platform/device/platform-name'
import { scaleSize, scaleSizeByHeight } from '@/resources/theme'

const aboveTabBar = platformName() === 'ios' ? tabBarBottomOffset : tabBarBottomOffsetWithInset

export const shopSheetRadius = scaleSize(20)
/** How far strip and cart rest below their own places. */
export const shopControlsShift = scaleSizeByHeight(10)
/** The sheet under the totem: as high as what floats over it. */
export const shopSheetHeight = aboveTabBar + scaleSizeByHeight(25) - shopControlsShift + tabsCarouselHeight
export const cartButtonBottom = aboveTabBar + scaleSizeByHeight(140)

/** So far the list rises over the scene, and less when that begins further down. */
export const getOutfitsScrollRange = (lowered: number) => -shopTotemCustomizationLimitValue - lowered
