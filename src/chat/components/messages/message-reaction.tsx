import { useRef } from 'react'
import { Image, Pressable, StyleSheet } from 'react-native'
import { MessageReactionType } from '@/core/enums'
import { images } from '@/resources/images'
import { palette, scaleSize } from '@/resources/theme'
import type { ShownMessage } from '../message-row-props'
import { getReactionName } from '../reaction-name'
import { AnimatedVisibility } from './animated-visibility'

interface MessageReactionProps {
  message: ShownMessage
  /** Removes the reaction. Undefined if the user can't remove it. */
  onReactionPress?: () => void
}

/** The reaction to a message, on the edge of its bubble. */
export const MessageReaction = ({ message: { isOwn, reaction }, onReactionPress }: MessageReactionProps) => {
  const last = useRef(reaction) // keeps a removed reaction until it has faded out
  last.current = reaction ?? last.current
  const isWide = last.current === MessageReactionType.backhandPointing
  const outside = -scaleSize(isWide ? 41 : 20)

  return (
    <AnimatedVisibility
      isShown={reaction !== undefined}
      from={isOwn ? 20 : -20}
      style={[styles.badge, isWide && styles.wide, isOwn ? { left: outside } : { right: outside }]}
    >
      {last.current && (
        <Pressable
          role={onReactionPress ? 'button' : 'img'}
          aria-label={getReactionName(last.current)}
          disabled={!onReactionPress}
          onPress={onReactionPress}
        >
          <Image
            source={images.MessageReactionsImages[last.current]}
            resizeMode="contain"
            style={[styles.picture, isWide && styles.widePicture]}
          />
        </Pressable>
      )}
    </AnimatedVisibility>
  )
}

const BADGE = scaleSize(25)
const WIDE_BADGE = scaleSize(46)

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    backgroundColor: palette.purple,
    borderRadius: 13,
    height: BADGE,
    justifyContent: 'center',
    marginTop: -BADGE / 2,
    position: 'absolute',
    top: '50%',
    width: BADGE,
  },
  wide: { borderRadius: 23, width: WIDE_BADGE },
  picture: { height: scaleSize(16), width: BADGE },
  widePicture: { width: WIDE_BADGE },
})
