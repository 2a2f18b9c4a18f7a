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
  /** What the message says that is answered or changed; nothing when it can't be quoted. */
  quote?: Quote
  /** Somebody has removed it. */
  isGone: boolean
}

/** Above the field: which message is being answered or changed, and the way out of that. */
export const ActionBar = ({ composition, quote, isGone }: ActionBarProps) => {
  const replyKey = useStream(composition.replyKey$)
  const editKey = useStream(composition.editKey$)
  const key = editKey ?? replyKey
  const isOpen = key !== undefined
  const isEdit = editKey !== undefined
  const height = useSharedValue(0)

  useEffect(() => {
    height.value = key === undefined ? 0 : withTiming(actionContainerHeight) // also when it was just closing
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
