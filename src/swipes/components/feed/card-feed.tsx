import { type ReactNode, useCallback, useLayoutEffect, useMemo, useRef } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native'
import { platformName } from '@/platform/device/platform-name'
import { useListViewKeys } from '@/platform/lists/list-view-keys'
import {
  canScrollCoveredList,
  usePagedScrolling,
  useScrollToCurrentPage,
  verticalPageStyle,
  verticalPagingProps,
} from '@/platform/lists/paging'
import { useDelayedValue } from '@/platform/timing/use-delayed-value'
import { colors, screenColors } from '@/resources/theme'
import { CARD_HEIGHT } from '../card-layout'
import { CardVisibilityContext } from './is-card-visible'

/** How many cards are rendered before and after the visible one. */
const BEHIND = 1
const AHEAD = 2

/**
 * Keeps the visible card in place on iPhones when cards before it are removed. The index 1 skips the end page, which is
 * the first child. On Android, `scrollTo` already does this.
 */
const KEEP_CARD = platformName() === 'ios' ? { minIndexForVisible: 1 } : undefined

interface CardFeedProps<Card> {
  cards: readonly Card[]
  /** The index of the visible card. After the last card, it is `cards.length`. */
  index: number
  /** Whether the feed is the focused screen. Otherwise, no video plays. */
  isShown: boolean
  renderCard: (card: Card) => ReactNode
  /** The page after the last card. */
  end: ReactNode
  /** Called when the user has scrolled more than halfway to another card. `index` is the new card's index. */
  onMove: (index: number) => void
}

/**
 * The vertical list of cards, one per page. Pass the same functions and the same `end` at each render. Otherwise, a
 * swipe renders the whole list again.
 */
export const CardFeed = <Card extends { key: string }>(props: CardFeedProps<Card>) => {
  const { cards, index, isShown, renderCard, end, onMove } = props
  const list = useRef<ScrollViewInstance>(null)
  usePagedScrolling(list, { isActive: isShown, onlyPages: true })

  const seen = useRef(index)
  const onScroll = useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const next = Math.round(nativeEvent.contentOffset.y / CARD_HEIGHT)
      if (next === seen.current) return
      seen.current = next
      onMove(next)
    },
    [onMove],
  )
  useLayoutEffect(() => {
    if (index === seen.current) return
    seen.current = index // the index changed without a swipe, so the list scrolls to the new card
    list.current?.scrollTo({ y: index * CARD_HEIGHT, animated: false })
  }, [index])
  useScrollToCurrentPage(list, isShown, () => ({ y: seen.current * CARD_HEIGHT }))

  // After a swipe, the next cards are rendered with a delay, so that scrolling stays smooth. If the user swipes
  // quickly, there is no delay.
  const now = useMemo(() => ({ card: cards[index], index }), [cards, index])
  const late = useDelayedValue(now)
  const front = late.card === cards[late.index] && Math.abs(late.index - index) < 2 ? late.index : index

  const drawn = useMemo(() => {
    const first = Math.max(0, front - BEHIND)
    return cards
      .slice(first, front + AHEAD + 1)
      .map((card, place) => ({ key: card.key, card, position: first + place }))
  }, [cards, front])
  const views = useListViewKeys(drawn)

  return useMemo(() => {
    const pageAt = (position: number) => ({
      'aria-hidden': position !== front,
      style: [styles.page, verticalPageStyle, { top: position * CARD_HEIGHT }],
    })
    return (
      <ScrollView
        {...verticalPagingProps}
        ref={list}
        scrollEnabled={isShown || canScrollCoveredList}
        maintainVisibleContentPosition={KEEP_CARD}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        style={[styles.list, front === cards.length && styles.end, verticalPagingProps.style]}
        contentContainerStyle={{ height: (cards.length + 1) * CARD_HEIGHT }}
      >
        {/* The end page gets a new key when the number of cards changes. Otherwise, browsers would keep it visible. */}
        <View key={`end ${cards.length}`} {...pageAt(cards.length)}>
          {front + AHEAD >= cards.length && end}
        </View>
        {views.map(({ view, item: { card, position } }) => (
          <View key={`card ${view}`} {...pageAt(position)}>
            <CardVisibilityContext value={isShown && position === front}>{renderCard(card)}</CardVisibilityContext>
          </View>
        ))}
      </ScrollView>
    )
  }, [cards.length, views, front, isShown, renderCard, end, onScroll])
}

const styles = StyleSheet.create({
  // The background of the list. It is visible beyond the first and the last page, and until a card is rendered.
  list: { backgroundColor: colors.brandGround, flexGrow: 0, height: CARD_HEIGHT },
  end: { backgroundColor: screenColors.mineShaft },
  page: { height: CARD_HEIGHT, left: 0, position: 'absolute', right: 0 },
})
