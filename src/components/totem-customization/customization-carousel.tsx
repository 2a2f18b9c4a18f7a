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
  /** The current look of the totem. */
  look: Partial<TotemLook>
  /** The index of the item that the totem wears. */
  activeIndex?: number
  onItemPress: (item: Outfit, removeItem: boolean) => void
  /** The index of the item that is in the middle at first. */
  defaultIndex?: number
  /** Called at the end of each movement, with the index of the item in the middle. */
  onScrollToTabItem: (index: number) => void
  /** Whether the row is in the shop. There, the worn item has a price beside it. */
  isShop?: boolean
  onBuyItem?: (item: Outfit) => void
}

/**
 * Returns the number of the page in the middle, and whether the row has stopped. In an endless row, the index of this
 * page is its number modulo the number of items.
 */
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

/**
 * The items of one category, such as accessories, in a row. A press on an item puts it on the totem, or takes it off.
 */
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

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs only when the totem puts on another item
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
  /** The worn item is in front of its price, and the price is in front of all other items. */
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
    width: activeContentWidth + borderWidth, // the price covers only the next item
  },
  pressed: { opacity: 0.7 },
})
