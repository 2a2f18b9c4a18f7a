import { memo, useEffect, useRef } from 'react'
import { type FlatList, StyleSheet } from 'react-native'
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import type { Outfit } from '@/components/totem-customization/outfit-change'
import { tabBarBottomOffsetWithInset } from '@/navigation/screen-options/tab-bar-styles'
import { deviceHeight, scaleSize } from '@/resources/theme'
import { OutfitItemCard } from '../outfit-item-card'
import { shopTotemCustomizationLimitValue as limit, listPaddingTop, listTop } from './layout'

interface ShopTotemCustomizationOutfitsListProps {
  skins: readonly Outfit[]
  scrollYOffset: SharedValue<number>
  contentOnMountProgress: SharedValue<number>
  horizontalTabsOpacity: SharedValue<number>
  purchaseCustomizationItem: (item: Outfit) => void
}

/** The ready-made looks on sale. The list rests below the totem or over it, and never between. */
export const ShopTotemCustomizationOutfitsList = memo(
  ({
    skins,
    scrollYOffset,
    contentOnMountProgress,
    horizontalTabsOpacity,
    purchaseCustomizationItem,
  }: ShopTotemCustomizationOutfitsListProps) => {
    const list = useRef<FlatList<Outfit>>(null)
    const isSnapping = useSharedValue(false)
    const fading = useAnimatedStyle(() => ({ opacity: contentOnMountProgress.value }))
    const scrollToOffset = (offset: number) => list.current?.scrollToOffset({ offset, animated: true })

    const snap = (y: number, end: number) => {
      'worklet'
      if (y <= 0 || -y <= limit) return false
      scheduleOnRN(scrollToOffset, -end)
      return true
    }
    const onScroll = useAnimatedScrollHandler({
      onScroll: ({ contentOffset: { y } }) => {
        scrollYOffset.value = Math.max(limit, Math.min(0, -y))
        horizontalTabsOpacity.value = interpolate(scrollYOffset.value, [limit / 2, 0], [0, 1])
      },
      onEndDrag: ({ contentOffset: { y } }) => {
        isSnapping.value = snap(y, -y < limit / 2 ? limit : 0)
      },
      onMomentumEnd: ({ contentOffset: { y } }) => {
        if (!isSnapping.value) snap(y, 0)
        isSnapping.value = false
      },
    })

    useEffect(
      () => () => {
        scrollYOffset.value = withTiming(0)
      },
      [scrollYOffset],
    )

    return (
      <Animated.FlatList
        ref={list}
        data={skins}
        numColumns={3}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <OutfitItemCard outfit={item} onPress={() => purchaseCustomizationItem(item)} />}
        initialNumToRender={3}
        windowSize={5}
        bounces={false}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        columnWrapperStyle={styles.row}
        contentContainerStyle={styles.content}
        style={[styles.list, fading]}
      />
    )
  },
)

const styles = StyleSheet.create({
  list: { bottom: 0, left: 0, position: 'absolute', right: 0, top: listTop },
  /** Also few of them can be scrolled over the totem. */
  content: {
    minHeight: deviceHeight - listTop - limit,
    paddingBottom: tabBarBottomOffsetWithInset + scaleSize(20),
    paddingTop: listPaddingTop,
  },
  row: { justifyContent: 'center', marginVertical: scaleSize(5) },
})
