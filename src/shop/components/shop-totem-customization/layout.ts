import { shopTotemCustomizationLimitValue } from '@/components/totem-customization/scene-layout'
import { tabsCarouselHeight } from '@/components/totem-customization/strip-layout'
import { tabBarBottomOffset, tabBarBottomOffsetWithInset } from '@/navigation/screen-options/tab-bar-styles'
import { platformName } from '@/platform/device/platform-name'
import { scaleSize, scaleSizeByHeight } from '@/resources/theme'

const aboveTabBar = platformName() === 'ios' ? tabBarBottomOffset : tabBarBottomOffsetWithInset

export const sheetRadius = scaleSize(20)
/** How far strip and cart rest below their own places. */
export const restingShift = scaleSizeByHeight(10)
/** The sheet under the totem: as high as what floats over it. */
export const sheetHeight = aboveTabBar + scaleSizeByHeight(25) - restingShift + tabsCarouselHeight
export const cartBottom = aboveTabBar + scaleSizeByHeight(140)

/** So far the list rises over the scene, and less when that begins further down. */
export const riseOf = (lowered: number) => -shopTotemCustomizationLimitValue - lowered
