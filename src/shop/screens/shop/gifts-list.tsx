import { useEffect, useRef } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { CategoryTitle } from '@/components/category-title/category-title'
import { DailyRewardStatus } from '@/core/enums'
import { useIsScreenFocused } from '@/hooks'
import { useReducedMotion } from '@/platform/screen/reduced-motion'
import { strings } from '@/resources/strings'
import { colors, scaleSize, screenColors } from '@/resources/theme'
import { useDailyRewards } from '@/shop/hooks/offers'
import { GiftItemCard } from '../../components/gift-item-card/gift-item-card'
import { giftCardHeight, itemFullHeight, itemMarginRight, itemWidth } from '../../components/gift-item-card/gift-layout'
import { useGrabGift } from './use-grab-gift'

const length = itemWidth + itemMarginRight
/** In ms. The list waits this long before it scrolls to today's gift. */
const PAUSE = 350

/**
 * Scrolls to the gift that the user can take now. Waits until the screen is focused, because a hidden list can't
 * scroll.
 */
const useScrollToGift = ({ dailyRewards, dailyRewardsIds = [] }: ReturnType<typeof useDailyRewards>) => {
  const list = useRef<FlatList<string>>(null)
  const animated = !useReducedMotion()
  const index = dailyRewardsIds.findIndex((id) => dailyRewards[id]?.status === DailyRewardStatus.Grab)
  const isLast = index === dailyRewardsIds.length - 1
  const isFocused = useIsScreenFocused()
  const broughtIndex = useRef(-1)

  useEffect(() => {
    if (index < 0 || index === broughtIndex.current || !isFocused) return
    const offset = Math.max(0, length * (index - 1) - itemWidth / 2 + itemMarginRight)
    const scroll = () => {
      broughtIndex.current = index
      if (isLast) list.current?.scrollToEnd({ animated })
      else list.current?.scrollToOffset({ animated, offset })
    }
    const pause = setTimeout(scroll, PAUSE)
    return () => clearTimeout(pause)
  }, [index, isLast, isFocused, animated])

  return list
}

export const GiftsList = () => {
  const gifts = useDailyRewards()
  const { grab, grabbedId } = useGrabGift()

  return (
    <View>
      <CategoryTitle title={strings['daily-rewards']} color={screenColors.salem} containerStyle={styles.title} />
      <FlatList
        ref={useScrollToGift(gifts)}
        horizontal
        showsHorizontalScrollIndicator={false}
        data={gifts.dailyRewardsIds}
        extraData={grabbedId}
        keyExtractor={(id) => id}
        getItemLayout={(_, index) => ({ index, length, offset: styles.list.paddingLeft + length * index })}
        initialNumToRender={6}
        renderItem={({ item: id }) => (
          <View style={styles.item}>
            <GiftItemCard gift={gifts.dailyRewards[id]} isBeingGrabbed={id === grabbedId} onGrab={grab} />
          </View>
        )}
        ListEmptyComponent={gifts.dailyRewardsIds ? undefined : Shapes}
        contentContainerStyle={styles.list}
        style={styles.strip}
      />
    </View>
  )
}

/** Empty shapes that are visible while the gifts are unknown. */
const Shapes = () => (
  <View aria-hidden style={styles.shapes}>
    {[0, 1, 2].map((place) => (
      <View key={place} style={styles.shape} />
    ))}
  </View>
)

const styles = StyleSheet.create({
  title: { left: scaleSize(15), position: 'absolute', top: 0 },
  strip: { height: itemFullHeight },
  list: { paddingLeft: scaleSize(15) },
  item: { width: length },
  shapes: { alignItems: 'flex-end', flexDirection: 'row', gap: itemMarginRight },
  shape: { backgroundColor: colors.surface, borderRadius: 10, height: giftCardHeight, width: itemWidth },
})
