import { useRef } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import Animated, { css } from 'react-native-reanimated'
import { isPast } from '@/core/utilities/is-past'
import { useStream } from '@/hooks'
import { keepsFocus } from '@/platform/views/message-field'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { hitSlop } from '@/resources/theme'
import type { Composition } from './composition'
import { BUTTON } from './field-sizes'
import { useIsEmpty } from './use-is-empty'

const faces = {
  panel: { icon: images.gifIcon, label: strings['open-panel'] },
  keyboard: { icon: images.keyboardIconNew, label: strings['close-panel'] },
  send: { icon: images.sendIconNew, label: strings['send-message'] },
}

/** A second press of a quick finger still means to send. */
const DOUBLE_PRESS = 400

interface ActionButtonProps {
  composition: Composition
  onSend: () => void
}

/** Sends what is written, and as long as nothing is, changes between keyboard and panel. */
export const ActionButton = ({ composition, onSend }: ActionButtonProps) => {
  const isEmpty = useIsEmpty(composition)
  const isPanelOpen = useStream(composition.isPanelOpen$)
  const face = isEmpty ? (isPanelOpen ? faces.keyboard : faces.panel) : faces.send
  const sentAt = useRef(0)

  const press = () => {
    if (composition.now.text !== '') {
      sentAt.current = Date.now()
      onSend()
    } else if (isPast(sentAt.current, DOUBLE_PRESS)) composition.togglePanel()
  }

  return (
    <Pressable
      {...keepsFocus}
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
  button: { height: BUTTON, width: BUTTON },
  icon: { height: '100%', position: 'absolute', width: '100%' },
})
