import { memo, type ReactNode, useEffect, useLayoutEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { interpolate, type SharedValue, useAnimatedStyle, withTiming } from 'react-native-reanimated'
import type { Outfit } from '@/components/totem-customization/outfit-change'
import { tabsCarouselHeight } from '@/components/totem-customization/strip-layout'
import { useSnappingList } from '@/components/totem-customization/use-snapping-list'
import { tabBarBottomOffsetWithInset } from '@/navigation/screen-options/tab-bar-styles'
import { palette, scaleSize } from '@/resources/theme'
import { OutfitItemCard } from '../outfit-item-card'
import { shopSheetHeight, shopSheetRadius } from './layout'

interface ShopTotemCustomizationOutfitsListProps {
  /** Stands on the sheet while the list lies below the totem. */
  header: ReactNode
  skins: readonly Outfit[]
  rise: number
  scrollYOffset: SharedValue<number>
  contentOnMountProgress: SharedValue<number>
  horizontalTabsOpacity: SharedValue<number>
  purchaseCustomizationItem: (item: Outfit) => void
}

/** The ready-made looks on sale, below the totem. */
export const ShopTotemCustomizationOutfitsList = memo(
  ({
    header,
    skins,
    rise,
    scrollYOffset,
    contentOnMountProgress,
    horizontalTabsOpacity,
    purchaseCustomizationItem,
  }: ShopTotemCustomizationOutfitsListProps) => {
    const fading = useAnimatedStyle(() => ({ opacity: contentOnMountProgress.value }))
    const appearing = useAnimatedStyle(() => ({
      // At rest the cards lie behind the tab bar.
      opacity: interpolate(scrollYOffset.value, [-rise / 4, 0], [1, 0], 'clamp'),
    }))
    const listHeight = shopSheetHeight + rise // it begins where the sheet ends up
    const limit = rise + tabsCarouselHeight // where the strip was, the first row comes to stand
    const { scrollRef, onScroll } = useSnappingList({
      limit,
      onScroll: (y) => {
        'worklet'
        scrollYOffset.value = -Math.max(0, Math.min(rise, y))
        horizontalTabsOpacity.value = interpolate(y, [0, rise / 2], [1, 0], 'clamp')
      },
    })

    // Each visit begins at the top, with the scene as high as it was at first.
    useLayoutEffect(() => scrollRef.current?.scrollTo({ y: 0, animated: false }), [scrollRef])
    useEffect(
      () => () => {
        scrollYOffset.value = withTiming(0)
        horizontalTabsOpacity.value = withTiming(1)
      },
      [scrollYOffset, horizontalTabsOpacity],
    )

    return (
      <Animated.ScrollView
        ref={scrollRef}
        bounces={false}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        contentContainerStyle={[styles.content, { minHeight: listHeight + limit, paddingTop: rise }]}
        style={[styles.list, { height: listHeight }, fading]}
      >
        <View style={[styles.handle, { top: rise + 10 }]} />
        {header}
        <Animated.View style={[styles.cards, appearing]}>
          {skins.map((skin) => (
            <OutfitItemCard key={skin.id} outfit={skin} onPress={() => purchaseCustomizationItem(skin)} />
          ))}
        </Animated.View>
      </Animated.ScrollView>
    )
  },
)

const styles = StyleSheet.create({
  list: {
    borderTopLeftRadius: shopSheetRadius,
    borderTopRightRadius: shopSheetRadius,
    bottom: 0,
    left: 0,
    position: 'absolute',
    right: 0,
  },
  /** Also few of them can be scrolled over the totem. */
  content: { paddingBottom: tabBarBottomOffsetWithInset + scaleSize(20) },
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: scaleSize(10) },
  handle: {
    alignSelf: 'center',
    backgroundColor: palette.black2,
    borderRadius: 2,
    height: 4,
    position: 'absolute',
    width: scaleSize(45),
  },
})
