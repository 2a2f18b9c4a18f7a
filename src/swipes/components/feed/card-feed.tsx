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
  canScrollWhenCovered,
  usePagedScrolling,
  useScrollToCurrentPage,
  verticalPageStyle,
  verticalPagingProps,
} from '@/platform/lists/paging'
import { useDelayedValue } from '@/platform/timing/use-delayed-value'
import { colors, screenColors } from '@/resources/theme'
import { CARD_HEIGHT } from '../card-layout'
import { CardVisibilityContext } from './is-card-visible'

/** How many cards are drawn around the one in front. The others are let go. */
const BEHIND = 1
const AHEAD = 2

/**
 * When people before the card in front go, it stays. The end isn't counted: the next card takes its place. Android obeys
 * `scrollTo` before it takes anybody out, and with this it would move twice.
 */
const KEEP_CARD = platformName() === 'ios' ? { minIndexForVisible: 1 } : undefined

interface CardFeedProps<Card> {
  cards: readonly Card[]
  /** The card in front. After the last one comes the end. */
  index: number
  /** False while something else covers the feed: nothing plays, and nothing moves the cards. */
  isShown: boolean
  renderCard: (card: Card) => ReactNode
  end: ReactNode
  /** More than half of another card is in sight. */
  onMove: (index: number) => void
}

/** Cards one by one, each as high as the screen. Functions and `end` stay the same, so that a move draws little. */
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
    seen.current = index // the cards have moved, not the list
    list.current?.scrollTo({ y: index * CARD_HEIGHT, animated: false })
  }, [index])
  useScrollToCurrentPage(list, isShown, () => ({ y: seen.current * CARD_HEIGHT }))

  // What a move changes is drawn in small steps, so that no frame is late. Changes of the card in front don't wait, nor does
  // who is two cards ahead.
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
        scrollEnabled={isShown || canScrollWhenCovered}
        maintainVisibleContentPosition={KEEP_CARD}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        style={[styles.list, front === cards.length && styles.end, verticalPagingProps.style]}
        contentContainerStyle={{ height: (cards.length + 1) * CARD_HEIGHT }}
      >
        {/* Another view each time that people come: a browser would go on showing the same one. */}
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
  // Both are seen where it is pulled beyond its ends, and the first where a card isn't drawn yet.
  list: { backgroundColor: colors.brandGround, flexGrow: 0, height: CARD_HEIGHT },
  end: { backgroundColor: screenColors.mineShaft },
  page: { height: CARD_HEIGHT, left: 0, position: 'absolute', right: 0 },
})
