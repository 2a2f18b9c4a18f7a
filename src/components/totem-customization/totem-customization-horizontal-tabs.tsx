import { type ComponentProps, memo } from 'react'
import { Image, StyleSheet } from 'react-native'
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { tabBarBottomOffset, tabBarBottomOffsetWithInset } from '@/navigation/screen-options/tab-bar-styles'
import { platformName } from '@/platform/device/platform-name'
import { images } from '@/resources/images'
import { scaleSize, scaleSizeByHeight, zIndex } from '@/resources/theme'
import { CustomizationCarousel, type CustomizationCarouselProps } from './customization-carousel'
import { NoItemsPlaceholder } from './no-items-placeholder'
import type { Outfit } from './outfit-change'
import { tabsCarouselHeight } from './strip-layout'

interface TotemCustomizationHorizontalTabsProps extends CustomizationCarouselProps {
  /** Items from the shop. They are shown if the user owns no item of this category. */
  placeholderItems?: readonly Outfit[]
  horizontalTabsOpacity: SharedValue<number>
  containerAnimatedStyles?: ComponentProps<typeof Animated.View>['style']
}

const nothing: Outfit[] = []

/** The outfits of the open category, in a row above the tab bar. */
export const TotemCustomizationHorizontalTabs = memo(
  ({
    placeholderItems = nothing,
    horizontalTabsOpacity,
    containerAnimatedStyles,
    ...carousel
  }: TotemCustomizationHorizontalTabsProps) => {
    const { activeTab, data, isShop = false } = carousel
    const fading = useAnimatedStyle(() => ({
      opacity: horizontalTabsOpacity.value,
      pointerEvents: horizontalTabsOpacity.value > 0 ? 'auto' : 'none',
    }))

    return (
      <Animated.View style={[styles.strip, containerAnimatedStyles]}>
        <Animated.View style={fading}>
          {data.length > 0 ? (
            <CustomizationCarousel key={`${activeTab} ${data.length}`} {...carousel} />
          ) : isShop ? (
            <Image source={images.moreItemsComing} resizeMode="contain" style={styles.moreItems} />
          ) : (
            <NoItemsPlaceholder activeTab={activeTab} items={placeholderItems} />
          )}
        </Animated.View>
      </Animated.View>
    )
  },
)

const styles = StyleSheet.create({
  strip: {
    bottom: (platformName() === 'ios' ? tabBarBottomOffset : tabBarBottomOffsetWithInset) + scaleSizeByHeight(25),
    height: tabsCarouselHeight,
    position: 'absolute',
    width: '100%',
    zIndex: zIndex.totemCustomizationTabs,
  },
  moreItems: { height: scaleSize(131), left: scaleSize(35), width: scaleSize(320) },
})
