import { StyleSheet, View } from 'react-native'
import Animated, { FadeIn } from 'react-native-reanimated'
import { palette, scaleSize } from '@/resources/theme'
import { listHorizontalPadding, messageTimeWidth } from '../message-item'

/** Most chats are there before it shows. */
const PATIENCE = 300

/** As parts of the width, from the top down; some are the user's own. */
const shapes = [
  { width: 0.5 },
  { width: 0.35 },
  { width: 0.6, isOwn: true },
  { width: 0.4 },
  { width: 0.3, isOwn: true },
  { width: 0.55 },
]

/** Stands for messages that are still to come. */
export const MessagesPlaceholder = () => (
  <Animated.View entering={FadeIn.delay(PATIENCE)} aria-hidden style={styles.messages}>
    {shapes.map(({ width, isOwn }) => (
      <View key={width} style={[styles.shape, { width: `${100 * width}%` }, isOwn && styles.own]} />
    ))}
  </Animated.View>
)

const styles = StyleSheet.create({
  messages: {
    flex: 1,
    gap: scaleSize(6),
    justifyContent: 'flex-end',
    marginRight: messageTimeWidth,
    paddingBottom: scaleSize(6),
    paddingHorizontal: listHorizontalPadding,
  },
  shape: { backgroundColor: palette.paperWhite, borderRadius: 10, height: scaleSize(34) },
  own: { alignSelf: 'flex-end', backgroundColor: palette.blueChalk },
})
