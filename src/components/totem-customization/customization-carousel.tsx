import { type ReactNode, useEffect, useState } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated, { FadeIn, type SharedValue, useAnimatedReaction, useAnimatedStyle } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useCarousel } from '@/components/gallery/use-carousel'
import type { TotemCustomizationTabs } from '@/core/enums'
import type { TotemLook } from '@/models/totems/customization-images'
import { strings } from '@/resources/strings'
import { deviceWidth, scaleSize } from '@/resources/theme'
import { CustomizationItem } from './customization-item'
import type { Outfit } from './outfit-change'
import { PricePill } from './price-pill'
import { getItemOpacity, getItemPosition, ITEMS_BESIDE_MIDDLE, isRowSwipeable } from './row-positions'
import {
  activeContentWidth,
  borderWidth,
  carouselCellWidth,
  tabItemSizeActive,
  tabsCarouselHeight,
} from './strip-layout'

export interface CustomizationCarouselProps {
  activeTab: TotemCustomizationTabs
  data: readonly Outfit[]
  /** What the totem wears now. */
  look: Partial<TotemLook>
  /** The one that is worn. */
  activeIndex?: number
  onItemPress: (item: Outfit, removeItem: boolean) => void
  /** The one in the middle at first. */
  defaultIndex?: number
  /** Told which one is in the middle when a movement has ended. */
  onScrollToTabItem: (index: number) => void
  /** What is worn has its price beside it. */
  isShop?: boolean
  onBuyItem?: (item: Outfit) => void
}

/** Where the items stand while finger, press and keyboard move them. */
const useMiddle = (offset: SharedValue<number>, start: number, onRest: (page: number) => void) => {
  const [middle, setMiddle] = useState(start)
  const [isResting, setIsResting] = useState(true)
  const rest = (page: number) => {
    setIsResting(true)
    onRest(page)
  }

  useAnimatedReaction(
    () => offset.value,
    (place, before) => {
      if (before === null || place === before) return
      if (Math.round(place) !== Math.round(before)) scheduleOnRN(setMiddle, Math.round(place))
      if (Number.isInteger(place)) scheduleOnRN(rest, place)
      else if (Number.isInteger(before)) scheduleOnRN(setIsResting, false)
    },
  )
  return { middle, isResting }
}

const indexAt = (page: number, count: number) => ((page % count) + count) % count

/** The items of a category in a row that goes round. A press puts one on and brings it to the middle. */
export const CustomizationCarousel = ({
  activeTab,
  data,
  look,
  activeIndex,
  onItemPress,
  defaultIndex = 0,
  onScrollToTabItem,
  isShop = false,
  onBuyItem,
}: CustomizationCarouselProps) => {
  const count = data.length
  const { pan, offset, front, moveBy } = useCarousel({
    count,
    pageWidth: carouselCellWidth,
    isMoving: isRowSwipeable(count),
    start: defaultIndex,
  })
  const { middle, isResting } = useMiddle(offset, defaultIndex, (page) => onScrollToTabItem(indexAt(page, count)))
  const moveTo = (index: number) => moveBy(getItemPosition(front, index, count))
  const active = activeIndex === undefined ? undefined : data[activeIndex]
  const isForSale = isShop && active !== undefined && isResting && indexAt(middle, count) === activeIndex

  // biome-ignore lint/correctness/useExhaustiveDependencies: only for another item
  useEffect(() => {
    if (activeIndex !== undefined) moveTo(activeIndex)
  }, [activeIndex])

  return (
    <GestureDetector gesture={pan}>
      <Animated.View style={styles.carousel}>
        {data.map((item, index) =>
          Math.abs(getItemPosition(middle, index, count)) > ITEMS_BESIDE_MIDDLE ? null : (
            <Cell key={item.id} {...{ index, count, offset }} isInFront={index === activeIndex}>
              <CustomizationItem
                {...{ activeTab, item, look }}
                isActive={index === activeIndex}
                onPress={onItemPress}
                onKeyboardFocus={() => moveTo(index)}
              />
            </Cell>
          ),
        )}
        {isForSale && (
          <Animated.View entering={FadeIn.duration(600)} style={styles.offer}>
            <Pressable
              role="button"
              aria-label={`${active.name}, ${active.price} ${strings.coins}`}
              onPress={() => onBuyItem?.(active)}
              style={({ pressed }) => pressed && styles.pressed}
            >
              <PricePill price={active.price} coinSize={scaleSize(32)} fontSize={scaleSize(16)} style={styles.pill} />
            </Pressable>
          </Animated.View>
        )}
      </Animated.View>
    </GestureDetector>
  )
}

interface CellProps {
  index: number
  count: number
  offset: SharedValue<number>
  isInFront: boolean
  children: ReactNode
}

const Cell = ({ index, count, offset, isInFront, children }: CellProps) => {
  const moving = useAnimatedStyle(() => {
    const place = getItemPosition(offset.value, index, count)
    return { opacity: getItemOpacity(place, count), transform: [{ translateX: place * carouselCellWidth }] }
  })
  return <Animated.View style={[styles.cell, isInFront && styles.front, moving]}>{children}</Animated.View>
}

const styles = StyleSheet.create({
  carousel: { height: tabsCarouselHeight, userSelect: 'none', width: '100%' },
  cell: {
    alignItems: 'center',
    height: tabsCarouselHeight,
    justifyContent: 'center',
    left: (deviceWidth - carouselCellWidth) / 2,
    position: 'absolute',
    width: carouselCellWidth,
  },
  /** The price lies over the others. */
  front: { zIndex: 2 },
  offer: {
    height: tabsCarouselHeight,
    justifyContent: 'center',
    left: (deviceWidth - tabItemSizeActive) / 2,
    position: 'absolute',
    zIndex: 1,
  },
  pill: {
    height: tabItemSizeActive,
    paddingLeft: tabItemSizeActive + borderWidth,
    width: activeContentWidth + borderWidth, // ends before the next item in sight
  },
  pressed: { opacity: 0.7 },
})
