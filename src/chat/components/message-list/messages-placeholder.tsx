import { StyleSheet, View } from 'react-native'
import Animated, { FadeIn } from 'react-native-reanimated'
import { ContentUnavailableView } from '@/components/failure-view/content-unavailable-view'
import { DelayedRender } from '@/components/loading-view/delayed-spinner'
import { palette, scaleSize } from '@/resources/theme'
import { listHorizontalPadding, messageTimeWidth } from '../message-item'

/** In ms. The placeholder only appears after this time, because most chats load faster. */
const PATIENCE = 300
/** In ms. After this time the user is told that the messages can't be loaded yet. */
const LONGEST_WAIT = 5000

/** The empty bubbles from top to bottom. Their widths are fractions of the width of the list. */
export const placeholderBubbles = [
  { width: 0.5 },
  { width: 0.35 },
  { width: 0.6, isOwn: true },
  { width: 0.4 },
  { width: 0.3, isOwn: true },
  { width: 0.55 },
]

/** Empty bubbles while the messages are loading, with an explanation if that takes long. */
export const MessagesPlaceholder = () => (
  <View style={styles.area}>
    <View style={styles.words}>
      <DelayedRender patience={LONGEST_WAIT}>
        <ContentUnavailableView />
      </DelayedRender>
    </View>
    <Animated.View entering={FadeIn.delay(PATIENCE)} aria-hidden style={styles.messages}>
      {placeholderBubbles.map(({ width, isOwn }) => (
        <View key={width} style={[styles.shape, { width: `${100 * width}%` }, isOwn && styles.own]} />
      ))}
    </Animated.View>
  </View>
)

const styles = StyleSheet.create({
  area: { flex: 1, marginRight: messageTimeWidth },
  words: { flex: 1, justifyContent: 'center' },
  messages: {
    gap: scaleSize(6),
    paddingBottom: scaleSize(6),
    paddingHorizontal: listHorizontalPadding,
  },
  shape: { backgroundColor: palette.paperWhite, borderRadius: 10, height: scaleSize(34) },
  own: { alignSelf: 'flex-end', backgroundColor: palette.blueChalk },
})
