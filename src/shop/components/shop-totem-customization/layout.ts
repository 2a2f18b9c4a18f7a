import { shopTotemCustomizationLimitValue } from '@/components/totem-customization/scene-layout'
import { tabsCarouselHeight } from '@/components/totem-customization/strip-layout'
import { tabBarBottomOffset, tabBarBottomOffsetWithInset } from '@/navigation/screen-options/tab-bar-styles'
import { platformName } from '@/platform/device/platform-name'
import { scaleSize, scaleSizeByHeight } from '@/resources/theme'

const aboveTabBar = platformName() === 'ios' ? tabBarBottomOffset : tabBarBottomOffsetWithInset

export const shopSheetRadius = scaleSize(20)
/** In points. Moves the item strip and the cart button down, closer to the tab bar. */
export const shopControlsShift = scaleSizeByHeight(10)
/** In points. The visible height of the sheet below the totem. The item strip has the same upper edge. */
export const shopSheetHeight = aboveTabBar + scaleSizeByHeight(25) - shopControlsShift + tabsCarouselHeight
export const cartButtonBottom = aboveTabBar + scaleSizeByHeight(140)

/** Returns how far the list can scroll over the totem, in points. `lowered` is how far the totem was moved down. */
export const getOutfitsScrollRange = (lowered: number) => -shopTotemCustomizationLimitValue - lowered
