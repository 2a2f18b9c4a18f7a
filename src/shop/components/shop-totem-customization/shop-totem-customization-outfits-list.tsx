import { memo, type ReactNode, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { interpolate, type SharedValue, useAnimatedStyle, withTiming } from 'react-native-reanimated'
import type { Outfit } from '@/components/totem-customization/outfit-change'
import { shopTotemCustomizationLimitValue } from '@/components/totem-customization/scene-layout'
import { tabsCarouselHeight } from '@/components/totem-customization/strip-layout'
import { useSnappingList } from '@/components/totem-customization/use-snapping-list'
import { tabBarBottomOffsetWithInset } from '@/navigation/screen-options/tab-bar-styles'
import { palette, scaleSize } from '@/resources/theme'
import { OutfitItemCard } from '../outfit-item-card'
import { listHeight, sheetRadius } from './layout'

interface ShopTotemCustomizationOutfitsListProps {
  /** Stands on the sheet while the list lies below the totem. */
  header: ReactNode
  skins: readonly Outfit[]
  scrollYOffset: SharedValue<number>
  contentOnMountProgress: SharedValue<number>
  horizontalTabsOpacity: SharedValue<number>
  purchaseCustomizationItem: (item: Outfit) => void
}

const limit = -shopTotemCustomizationLimitValue
/** So far the list is pulled until its cards are seen. At rest they lie behind the tab bar. */
const APPEARANCE = limit / 4

/** The ready-made looks on sale, below the totem. */
export const ShopTotemCustomizationOutfitsList = memo(
  ({
    header,
    skins,
    scrollYOffset,
    contentOnMountProgress,
    horizontalTabsOpacity,
    purchaseCustomizationItem,
  }: ShopTotemCustomizationOutfitsListProps) => {
    const fading = useAnimatedStyle(() => ({ opacity: contentOnMountProgress.value }))
    const appearing = useAnimatedStyle(() => ({
      opacity: interpolate(scrollYOffset.value, [-APPEARANCE, 0], [1, 0], 'clamp'),
    }))
    const { scrollRef, onScroll } = useSnappingList({
      limit: limit + tabsCarouselHeight, // where the strip was, the first row comes to stand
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
        <View style={styles.handle} />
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
    minHeight: listHeight + limit,
    paddingBottom: tabBarBottomOffsetWithInset + scaleSize(20),
    paddingTop: limit,
  },
  cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: scaleSize(10) },
  handle: {
    alignSelf: 'center',
    backgroundColor: palette.black2,
    borderRadius: 2,
    height: 4,
    position: 'absolute',
    top: limit + 10,
    width: scaleSize(45),
  },
})
