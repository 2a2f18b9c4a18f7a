import { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { totemCustomizationOutfitsLimitValue as limit } from '@/components/totem-customization/scene-layout'
import { tabsCarouselHeight } from '@/components/totem-customization/strip-layout'
import { deviceWidth, scaleSize, scaleSizeByHeight } from '@/resources/theme'

/** Moves and shrinks the controls while the user scrolls the outfits over the totem. */
export const useAnimatedStyles = (offset: SharedValue<number>, contentOnMountProgress: SharedValue<number>) => {
  const verticalTabsContainerAnimatedStyle = useAnimatedStyle(() => ({
    transform: [
      { translateY: interpolate(offset.value, [0, limit], [0, -scaleSizeByHeight(172)], 'clamp') },
      { translateX: interpolate(offset.value, [0, limit], [0, scaleSize(10)], 'clamp') },
      { scale: interpolate(offset.value, [0, limit], [1, 0.7], 'clamp') },
    ],
  }))
  const horizontalTabsContainerAnimatedStyle = useAnimatedStyle(() => ({
    height: interpolate(offset.value, [limit / 4, limit / 2], [tabsCarouselHeight, 0], 'clamp'),
    transform: [{ translateX: interpolate(offset.value, [limit / 2, limit], [0, -deviceWidth], 'clamp') }],
  }))
  const outfitsListContainerAnimatedStyle = useAnimatedStyle(() => ({
    opacity: contentOnMountProgress.value,
    paddingTop: interpolate(offset.value, [0, limit / 2], [scaleSizeByHeight(35), scaleSizeByHeight(20)], 'clamp'),
  }))
  return { verticalTabsContainerAnimatedStyle, horizontalTabsContainerAnimatedStyle, outfitsListContainerAnimatedStyle }
}
