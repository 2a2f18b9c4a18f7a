import { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { totemCustomizationOutfitsLimitValue as limit } from '@/components/totem-customization/scene-layout'
import { tabsCarouselHeight } from '@/components/totem-customization/strip-layout'
import { deviceWidth, scaleSize, scaleSizeByHeight } from '@/resources/theme'

/** How the outfits make room when they are scrolled up over the totem. */
export const useAnimatedStyles = (scrollYOffset: SharedValue<number>, contentOnMountProgress: SharedValue<number>) => {
  const along = (from: number, to: number, values: [number, number]) => {
    'worklet'
    return interpolate(scrollYOffset.value, [from, to], values, 'clamp')
  }

  const verticalTabsContainerAnimatedStyle = useAnimatedStyle(() => ({
    transform: [
      { translateY: along(0, limit, [0, -scaleSizeByHeight(150)]) },
      { translateX: along(0, limit, [0, scaleSize(10)]) },
      { scale: along(0, limit, [1, 0.7]) },
    ],
  }))
  const horizontalTabsContainerAnimatedStyle = useAnimatedStyle(() => ({
    height: along(limit / 4, limit / 2, [tabsCarouselHeight, 0]),
    transform: [{ translateX: along(limit / 2, limit, [0, -deviceWidth]) }],
  }))
  const outfitsListContainerAnimatedStyle = useAnimatedStyle(() => ({
    opacity: contentOnMountProgress.value,
    paddingTop: along(0, limit / 2, [scaleSizeByHeight(35), scaleSizeByHeight(20)]),
  }))
  return { verticalTabsContainerAnimatedStyle, horizontalTabsContainerAnimatedStyle, outfitsListContainerAnimatedStyle }
}
