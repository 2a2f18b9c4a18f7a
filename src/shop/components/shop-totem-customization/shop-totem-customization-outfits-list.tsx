import { memo, useEffect } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { interpolate, type SharedValue, useAnimatedStyle, withTiming } from 'react-native-reanimated'
import type { Outfit } from '@/components/totem-customization/outfit-change'
import { tabsCarouselHeight } from '@/components/totem-customization/strip-layout'
import { useSnappingList } from '@/components/totem-customization/use-snapping-list'
import { tabBarBottomOffsetWithInset } from '@/navigation/screen-options/tab-bar-styles'
import { scaleSize } from '@/resources/theme'
import { OutfitItemCard } from '../outfit-item-card'
import { listHeight, listPaddingTop, sheetRadius, shopTotemCustomizationLimitValue } from './layout'

interface ShopTotemCustomizationOutfitsListProps {
  skins: readonly Outfit[]
  scrollYOffset: SharedValue<number>
  contentOnMountProgress: SharedValue<number>
  horizontalTabsOpacity: SharedValue<number>
  purchaseCustomizationItem: (item: Outfit) => void
}

const limit = -shopTotemCustomizationLimitValue

/** The ready-made looks on sale, below the totem. */
export const ShopTotemCustomizationOutfitsList = memo(
  ({
    skins,
    scrollYOffset,
    contentOnMountProgress,
    horizontalTabsOpacity,
    purchaseCustomizationItem,
  }: ShopTotemCustomizationOutfitsListProps) => {
    const fading = useAnimatedStyle(() => ({ opacity: contentOnMountProgress.value }))
    const { scrollRef, onScroll } = useSnappingList({
      limit: limit + tabsCarouselHeight * 0.7, // where the strip was, the first row comes to stand
      onScroll: (y) => {
        'worklet'
        scrollYOffset.value = -Math.max(0, Math.min(limit, y))
        horizontalTabsOpacity.value = interpolate(y, [0, limit / 2], [1, 0], 'clamp')
      },
    })

    useEffect(
      () => () => {
        scrollYOffset.value = withTiming(0)
      },
      [scrollYOffset],
    )

    return (
      <Animated.ScrollView
        ref={scrollRef}
        bounces={false}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        contentContainerStyle={styles.content}
        style={[styles.list, fading]}
      >
        {skins.map((skin) => (
          <OutfitItemCard key={skin.id} outfit={skin} onPress={() => purchaseCustomizationItem(skin)} />
        ))}
      </Animated.ScrollView>
    )
  },
)

const styles = StyleSheet.create({
  list: {
    borderTopLeftRadius: sheetRadius,
    borderTopRightRadius: sheetRadius,
    bottom: 0,
    height: listHeight,
    left: 0,
    position: 'absolute',
    right: 0,
  },
  /** Also few of them can be scrolled over the totem. */
  content: {
    alignContent: 'flex-start',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    minHeight: listHeight + limit,
    paddingBottom: tabBarBottomOffsetWithInset + scaleSize(20),
    paddingTop: listPaddingTop,
    rowGap: scaleSize(10),
  },
})
