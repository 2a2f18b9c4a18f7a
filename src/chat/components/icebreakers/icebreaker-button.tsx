import { useEffect, useRef, useState } from 'react'
import { Image, Pressable, StyleSheet, View } from 'react-native'
import Animated, { css } from 'react-native-reanimated'
import { useIcebreakers } from '@/chat/hooks/icebreakers-and-stickers'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { load, StorageKeys, store } from '@/core/storage'
import { useIsChatIcebreakerEnabled } from '@/hooks'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, hitSlopLeft16, scaleSize } from '@/resources/theme'
import type { MessageComposition } from '../composer/message-composition'
import { useIsMessageFieldEmpty } from '../composer/use-is-message-field-empty'
import { IcebreakersStrip } from './icebreakers-strip'

interface IcebreakerButtonProps {
  composition: MessageComposition
  /** Whether this is the chat of the pride group, which has its own icebreakers. */
  isPride?: boolean
  onSend: (text: string) => void
}

/** The button that shows icebreakers: questions to start a chat with. Only visible if the message field is empty. */
export const IcebreakerButton = ({ composition, isPride = false, onSend }: IcebreakerButtonProps) => {
  const isEnabled = useIsChatIcebreakerEnabled() || isPride
  const icebreakers = useIcebreakers(isPride)
  const isEmpty = useIsMessageFieldEmpty(composition)
  const [isOpen, setIsOpen] = useState(false)
  const isToBeChanged = useRef(false)
  useEffect(() => {
    // The message field can only get the focus after the icebreakers have closed.
    if (!isOpen && isToBeChanged.current) composition.field.current?.focus()
    isToBeChanged.current = false
  }, [isOpen, composition])
  if (!isEnabled || icebreakers.length === 0) return null

  const open = () => {
    composition.field.current?.blur()
    composition.closePanel()
    Annals.trackEvent(AnnalsEvents.IcebreakerOpen)
    setIsOpen(true)
  }
  const edit = (text: string) => {
    setIsOpen(false)
    composition.write(text)
    Annals.trackEvent(AnnalsEvents.IcebreakerEdit, { message: text })
    isToBeChanged.current = true
  }
  const send = (text: string) => {
    setIsOpen(false)
    onSend(text)
  }

  return (
    <Animated.View style={[styles.place, appearing.softly, isEmpty ? styles.shown : styles.gone]}>
      <Pressable
        role="button"
        aria-label={strings['open-icebreakers']}
        aria-expanded={isOpen}
        hitSlop={hitSlopLeft16}
        onPress={open}
      >
        <Image source={images.icebreakersIcon} style={styles.icon} />
        <NewsDot isSeen={isOpen} />
      </Pressable>
      {isOpen && (
        <IcebreakersStrip icebreakers={icebreakers} onSend={send} onEdit={edit} onClose={() => setIsOpen(false)} />
      )}
    </Animated.View>
  )
}

/** The dot on the icebreaker button. It disappears when the user opens the icebreakers for the first time. */
const NewsDot = ({ isSeen }: { isSeen: boolean }) => {
  const [isNews, setIsNews] = useState(false)

  useEffect(() => {
    if (isSeen) {
      setIsNews(false)
      store(StorageKeys.IcebreakerIndicatorShown, true)
      return
    }
    let isGone = false
    load(StorageKeys.IcebreakerIndicatorShown).then((wasShown) => !isGone && setIsNews(!wasShown))
    return () => {
      isGone = true
    }
  }, [isSeen])

  return isNews && <View testID="icebreakers-news" style={styles.dot} />
}

const appearing = css.create({ softly: { transitionDuration: 80, transitionProperty: ['opacity', 'transform'] } })

const styles = StyleSheet.create({
  place: { bottom: 0, justifyContent: 'center', position: 'absolute', right: scaleSize(4), top: 0, zIndex: 1 },
  shown: { opacity: 1, transform: [{ scale: 1 }] },
  gone: { opacity: 0, pointerEvents: 'none', transform: [{ scale: 0 }] },
  icon: { height: scaleSize(30), width: scaleSize(30) },
  dot: {
    backgroundColor: colors.unread,
    borderColor: colors.background,
    borderRadius: scaleSize(11) / 2,
    borderWidth: 2,
    boxShadow: [{ blurRadius: 4, color: colors.shadow, offsetX: 0, offsetY: 1 }],
    height: scaleSize(11),
    position: 'absolute',
    right: scaleSize(1),
    top: scaleSize(1),
    width: scaleSize(11),
  },
})
