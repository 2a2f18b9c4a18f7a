import { useRef, useState } from 'react'
import { type FlatList, StyleSheet, View } from 'react-native'
import Animated, { FadeInDown, FadeOutDown, useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated'
import { Overlay } from '@/components/layers/overlay'
import { shuffle } from '@/core/utilities/lists'
import type { Icebreaker } from '@/models/constants/constants-api'
import { centredPageStyle, horizontalPagingProps, usePagedScrolling } from '@/platform/lists/paging'
import { strings } from '@/resources/strings'
import { bottomInset, deviceWidth, scaleSize } from '@/resources/theme'
import { ICEBREAKER_HEIGHT, ICEBREAKER_WIDTH, IcebreakerCard } from './icebreaker-card'

interface IcebreakersStripProps {
  icebreakers: readonly Icebreaker[]
  onSend: (text: string) => void
  onEdit: (text: string) => void
  onClose: () => void
}

/** A horizontal list of icebreakers above the message field, in random order. */
export const IcebreakersStrip = ({ icebreakers, onSend, onEdit, onClose }: IcebreakersStripProps) => {
  const [cards] = useState(() => shuffle(icebreakers))
  const start = Math.min(Math.floor(cards.length / 2) + 1, cards.length - 1)
  const list = useRef<FlatList<Icebreaker>>(null)
  const offset = useSharedValue(start * ICEBREAKER_WIDTH)
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    offset.value = contentOffset.x
  })

  usePagedScrolling(list, { isHorizontal: true, isActive: true, pageSize: ICEBREAKER_WIDTH })

  return (
    <Overlay label={strings['open-icebreakers']} onClose={onClose}>
      <Animated.View entering={FadeInDown.duration(300)} exiting={FadeOutDown.duration(300)} style={styles.strip}>
        <Animated.FlatList
          ref={list}
          horizontal
          data={cards}
          keyExtractor={({ id }) => id}
          renderItem={({ item, index }) => (
            <View style={[styles.card, centredPageStyle]}>
              <IcebreakerCard text={item.text} index={index} offset={offset} onSend={onSend} onEdit={onEdit} />
            </View>
          )}
          getItemLayout={(_, index) => ({ index, length: ICEBREAKER_WIDTH, offset: SPACER + index * ICEBREAKER_WIDTH })}
          initialNumToRender={cards.length}
          onLayout={() => list.current?.scrollToOffset({ offset: start * ICEBREAKER_WIDTH, animated: false })}
          onScroll={onScroll}
          scrollEventThrottle={16}
          snapToInterval={ICEBREAKER_WIDTH}
          decelerationRate="fast"
          bounces={false}
          showsHorizontalScrollIndicator={false}
          style={horizontalPagingProps.style}
          contentContainerStyle={styles.cards}
        />
      </Animated.View>
    </Overlay>
  )
}

const SPACER = (deviceWidth - ICEBREAKER_WIDTH) / 2
/** The space above the cards, so that the list doesn't cut off their shadow. */
const SHADOW = 12
/** The height of the message field below the list of icebreakers. */
const FIELD_HEIGHT = scaleSize(34)

const styles = StyleSheet.create({
  strip: { bottom: bottomInset + FIELD_HEIGHT, left: 0, pointerEvents: 'box-none', position: 'absolute', right: 0 },
  cards: { paddingHorizontal: SPACER },
  card: { height: SHADOW + ICEBREAKER_HEIGHT, paddingTop: SHADOW, width: ICEBREAKER_WIDTH },
})
