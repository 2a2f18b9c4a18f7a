import { Image, Pressable, StyleSheet } from 'react-native'
import Animated from 'react-native-reanimated'
import { MessageReactionType } from '@/core/enums'
import { images } from '@/resources/images'
import {
  bottomInset,
  deviceHeight,
  deviceWidth,
  palette,
  scaleSize,
  scaleSizeByHeight,
  topInset,
} from '@/resources/theme'
import { getReactionName } from '../reaction-name'
import { fadeInStyle } from './fade-in'
import { getReactionsTop } from './menu-position'
import type { MessageMenuProps } from './message-menu-props'

/** The reactions that the user can choose for another person's message. */
export const MessageMenuReactions = ({ message, frame, actions, onClose }: MessageMenuProps) => {
  const choose = (reaction: MessageReactionType) => {
    actions.react?.(message.key, reaction === message.reaction ? undefined : reaction)
    onClose()
  }
  const place = {
    left: Math.min(frame.x + frame.width + scaleSize(20), deviceWidth - WIDTH - EDGE),
    top: getReactionsTop(
      frame,
      { height: HEIGHT, padding: PADDING },
      { top: topInset, bottom: deviceHeight - bottomInset },
    ),
  }

  return (
    <Animated.View style={[styles.bar, place, fadeInStyle]}>
      {kinds.map((reaction) => (
        <Pressable
          key={reaction}
          role="button"
          aria-label={getReactionName(reaction)}
          aria-pressed={reaction === message.reaction}
          // Screen readers on phones ignore `aria-pressed`, so this marks the user's reaction for them.
          accessibilityState={{ selected: reaction === message.reaction }}
          onPress={() => choose(reaction)}
          style={styles.reaction}
        >
          <Image source={images.MessageReactionsImages[reaction]} resizeMode="contain" style={styles.picture} />
        </Pressable>
      ))}
    </Animated.View>
  )
}

const kinds = Object.values(MessageReactionType)
const PICTURE = scaleSizeByHeight(33)
const PADDING = scaleSizeByHeight(10)
const HEIGHT = kinds.length * (PICTURE + 2 * PADDING)
const WIDTH = scaleSizeByHeight(54)
const EDGE = scaleSize(6)

const styles = StyleSheet.create({
  bar: { backgroundColor: palette.white, borderRadius: 115, position: 'absolute', width: WIDTH },
  reaction: { paddingVertical: PADDING },
  picture: { height: PICTURE, width: '100%' },
})
