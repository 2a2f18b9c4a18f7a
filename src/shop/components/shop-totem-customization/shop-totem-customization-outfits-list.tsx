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
  /** The content above the cards. It disappears when the user scrolls the list. */
  header: ReactNode
  skins: readonly Outfit[]
  rise: number
  scrollYOffset: SharedValue<number>
  contentOnMountProgress: SharedValue<number>
  horizontalTabsOpacity: SharedValue<number>
  purchaseCustomizationItem: (item: Outfit) => void
}

/** The ready-made looks on sale. The list begins below the totem. The user can scroll the list over the totem. */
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
      // Hides the cards until the user scrolls the list, because the tab bar covers them.
      opacity: interpolate(scrollYOffset.value, [-rise / 4, 0], [1, 0], 'clamp'),
    }))
    const listHeight = shopSheetHeight + rise // the visible height when the user has scrolled the list up
    const limit = rise + tabsCarouselHeight // at this scroll position, the first row of cards is at the top
    const { scrollRef, onScroll } = useSnappingList({
      limit,
      onScroll: (y) => {
        'worklet'
        scrollYOffset.value = -Math.max(0, Math.min(rise, y))
        horizontalTabsOpacity.value = interpolate(y, [0, rise / 2], [1, 0], 'clamp')
      },
    })

    // Resets the scroll position when the list opens or closes, so that the totem has its full size again.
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
        // `minHeight` makes even a short list long enough to scroll over the totem.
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
  /** The space at the end lets the user scroll the last row above the tab bar. */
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
