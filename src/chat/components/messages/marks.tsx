import { useRef } from 'react'
import { Image, Pressable, StyleSheet } from 'react-native'
import { Text } from '@/components/text/text'
import { MessageReactionType } from '@/core/enums'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { androidMedia, brandFontFamilyBold, palette, scaleSize, scaleSizeByHeight } from '@/resources/theme'
import type { ShownMessage } from '../message-row-props'
import { reactionName } from '../reaction-name'
import { Popping } from './popping'
import { errorMargin, errorSize } from './sizes'

interface MarksProps {
  message: ShownMessage
  /** Over the dimmed chat. Nothing there can be pressed. */
  isCopy?: boolean
  onErrorPress?: () => void
  /** Missing where the reaction isn't the user's to take back. */
  onReactionPress?: () => void
}

/** What is said of a message beside it: edited, failed, laughed at. */
export const Marks = ({ message, isCopy = false, onErrorPress, onReactionPress }: MarksProps) => {
  const { body, delivery, isEdited, isOwn, reaction } = message
  const isIcebreaker = body.kind === 'icebreaker'
  const lastReaction = useRef(reaction)
  if (reaction) lastReaction.current = reaction
  const isWide = lastReaction.current === MessageReactionType.backhandPointing

  return (
    <>
      {isEdited && !isIcebreaker && (
        <Text numberOfLines={1} style={styles.edited}>
          {strings.edited}
        </Text>
      )}
      <Popping isShown={delivery === 'failed'} from={30} style={[styles.error, isIcebreaker && styles.errorFarOut]}>
        <Pressable
          role="button"
          aria-label={strings.resend}
          disabled={isCopy}
          hitSlop={errorHitSlop}
          onPress={onErrorPress}
          style={[styles.errorCircle, isCopy && styles.errorOnDark]}
        >
          <Text style={[styles.errorSign, isCopy && styles.errorSignOnDark]}>!</Text>
        </Pressable>
      </Popping>
      {!isIcebreaker && (
        <Popping
          isShown={reaction !== undefined}
          from={isOwn ? 20 : -20}
          style={[styles.reaction, isWide && styles.wide, isOwn ? outside('left', isWide) : outside('right', isWide)]}
        >
          {lastReaction.current && (
            <Pressable
              role={onReactionPress && 'button'}
              aria-label={reactionName(lastReaction.current)}
              disabled={!onReactionPress}
              onPress={onReactionPress}
            >
              <Image
                source={images.MessageReactionsImages[lastReaction.current]}
                resizeMode="contain"
                style={[styles.reactionPicture, isWide && styles.wide]}
              />
            </Pressable>
          )}
        </Popping>
      )}
    </>
  )
}

const errorHitSlop = { top: 10, bottom: 10, left: 16, right: 16 }
const BADGE = scaleSize(25)
const WIDE_BADGE = scaleSize(46)

const outside = (edge: 'left' | 'right', isWide: boolean) => ({ [edge]: -scaleSize(isWide ? 41 : 20) })

const styles = StyleSheet.create({
  edited: {
    bottom: -scaleSizeByHeight(16),
    color: palette.iron,
    fontSize: scaleSize(13),
    position: 'absolute',
    right: 0,
    ...androidMedia({ bottom: -scaleSizeByHeight(21) }),
  },
  error: { bottom: 0, position: 'absolute', right: -errorSize - errorMargin },
  errorFarOut: { right: -scaleSize(35) },
  errorCircle: {
    alignItems: 'center',
    borderColor: palette.newRed,
    borderRadius: errorSize / 2,
    borderWidth: 1,
    height: errorSize,
    justifyContent: 'center',
    width: errorSize,
  },
  errorOnDark: { borderColor: palette.white },
  errorSign: {
    color: palette.newRed,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSizeByHeight(16),
    lineHeight: scaleSizeByHeight(18),
  },
  errorSignOnDark: { color: palette.white },
  reaction: {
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
  reactionPicture: { height: scaleSize(16), width: BADGE },
})
