import { useRef } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import Animated, { css } from 'react-native-reanimated'
import { hasTimePassed } from '@/core/utilities/has-time-passed'
import { useStream } from '@/hooks'
import { keepFocusProps } from '@/platform/views/message-field'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { hitSlop } from '@/resources/theme'
import type { MessageComposition } from './message-composition'
import { COMPOSER_BUTTON_SIZE } from './message-field-sizes'
import { useIsMessageFieldEmpty } from './use-is-message-field-empty'

const faces = {
  panel: { icon: images.gifIcon, label: strings['open-panel'] },
  keyboard: { icon: images.keyboardIconNew, label: strings['close-panel'] },
  send: { icon: images.sendIconNew, label: strings['send-message'] },
}

/** In ms. For this long after sending, a press doesn't open the GIF panel, because it may be a double press. */
const DOUBLE_PRESS = 400

interface ActionButtonProps {
  composition: MessageComposition
  onSend: () => void
}

/** The button that sends the text. If the field is empty, it opens and closes the GIF panel instead. */
export const SendButton = ({ composition, onSend }: ActionButtonProps) => {
  const isEmpty = useIsMessageFieldEmpty(composition)
  const isPanelOpen = useStream(composition.isPanelOpen$)
  const face = isEmpty ? (isPanelOpen ? faces.keyboard : faces.panel) : faces.send
  const sentAt = useRef(0)

  const press = () => {
    if (composition.now.text !== '') {
      sentAt.current = Date.now()
      onSend()
    } else if (hasTimePassed(sentAt.current, DOUBLE_PRESS)) composition.togglePanel()
  }

  return (
    <Pressable
      {...keepFocusProps}
      role="button"
      aria-label={face.label}
      hitSlop={hitSlop}
      onPress={press}
      style={styles.button}
    >
      {Object.values(faces).map(({ icon, label }) => (
        <Icon key={label} icon={icon} isShown={label === face.label} />
      ))}
    </Pressable>
  )
}

const Icon = ({ icon, isShown }: { icon: typeof images.gifIcon; isShown: boolean }) => (
  <Animated.Image source={icon} style={[styles.icon, fading.softly, { opacity: isShown ? 1 : 0 }]} />
)

const fading = css.create({ softly: { transitionDuration: 80, transitionProperty: 'opacity' } })

const styles = StyleSheet.create({
  button: { height: COMPOSER_BUTTON_SIZE, width: COMPOSER_BUTTON_SIZE },
  icon: { height: '100%', position: 'absolute', width: '100%' },
})
