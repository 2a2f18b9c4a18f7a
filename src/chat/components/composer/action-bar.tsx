import { useEffect, useEffectEvent } from 'react'
import { Image, Pressable, StyleSheet, View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useStream } from '@/hooks'
import { keepFocusProps } from '@/platform/views/message-field'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, palette, scaleSize, scaleSizeByHeight } from '@/resources/theme'
import type { Quote } from '../message-row-props'
import { QuoteView } from '../quote/quote-view'
import type { MessageComposition } from './message-composition'

export const actionContainerHeight = scaleSizeByHeight(46)

interface ActionBarProps {
  composition: MessageComposition
  /** The message that the user replies to or edits. Undefined if there is none, or if it can't be shown. */
  quote?: Quote
  /** True if the quoted message isn't loaded, for example because it was removed. The bar then closes. */
  isGone: boolean
}

/** The bar above the message field during a reply or an edit. Shows the message, and a button to cancel. */
export const ActionBar = ({ composition, quote, isGone }: ActionBarProps) => {
  const replyKey = useStream(composition.replyKey$)
  const editKey = useStream(composition.editKey$)
  const key = editKey ?? replyKey
  const isOpen = key !== undefined
  const isEdit = editKey !== undefined
  const height = useSharedValue(0)

  useEffect(() => {
    // If the bar is just closing, a reply to another message opens the bar again.
    height.value = key === undefined ? 0 : withTiming(actionContainerHeight)
  }, [key, height])

  const close = () => {
    height.value = withTiming(0, undefined, (hasFinished) => {
      'worklet'
      if (hasFinished) scheduleOnRN(composition.stopAction)
    })
  }
  const closeByItself = useEffectEvent(close)
  useEffect(() => {
    if (isOpen && isGone) closeByItself()
  }, [isOpen, isGone])

  const rising = useAnimatedStyle(() => ({ height: height.value }))
  return (
    <Animated.View style={[styles.bar, rising]}>
      {isOpen && (
        <View style={styles.row}>
          <Image source={isEdit ? images.messageEditIcon : images.messageReplyIcon} style={styles.mode} />
          <View style={styles.quote}>
            {quote && (
              <QuoteView
                quote={quote}
                titleStyle={styles.title}
                title={isEdit ? strings['edit-message'] : undefined}
                lineStyle={isEdit && styles.editedLine}
              />
            )}
          </View>
          <Pressable
            {...keepFocusProps}
            role="button"
            aria-label={strings[isEdit ? 'stop-edit' : 'stop-reply']}
            hitSlop={{ bottom: 10, left: 16, right: 16, top: 10 }}
            onPress={close}
          >
            <Image source={images.messageCloseIcon} resizeMode="contain" style={styles.close} />
          </Pressable>
        </View>
      )}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  bar: { backgroundColor: colors.background, overflow: 'hidden' },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: scaleSize(13),
    height: actionContainerHeight,
    paddingHorizontal: scaleSize(18),
  },
  mode: { height: scaleSize(24), width: scaleSize(24) },
  quote: { flex: 1 },
  title: { color: colors.link },
  editedLine: { color: colors.link },
  close: { height: scaleSize(14), tintColor: palette.mauve, width: scaleSize(14) },
})
