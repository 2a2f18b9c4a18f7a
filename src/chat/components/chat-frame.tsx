import { type ReactNode, type Ref, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { SharedValue } from 'react-native-reanimated'
import { onTap } from '@/platform/touch/on-tap'
import { colors } from '@/resources/theme'
import type { Composition } from './composer/composition'
import { headerHeightWithPadding } from './header-sizes'
import { KeyboardRoom, type KeyboardRoomHandle } from './keyboard-room'
import { NewestButton } from './message-list/newest-button'
import { Separator } from './message-list/separator'
import { TimesDrag } from './message-list/times-drag'
import { usePanelRoom } from './use-panel-room'

interface ChatFrameProps {
  room: Ref<KeyboardRoomHandle>
  composition: Composition
  /** Lies over the messages. */
  header: ReactNode
  messages: ReactNode
  /** How far the reader is from the newest message. */
  distance: SharedValue<number>
  /** From how far on a way back there is offered. */
  far: number
  showNewest: () => void
  /** The field, and all that stands between it and the messages. */
  children: ReactNode
}

/** The parts of any chat, each in its place. */
export const ChatFrame = (props: ChatFrameProps) => {
  const { room, composition, header, messages, distance, far, showNewest, children } = props
  const [closesPanel] = useState(() => onTap(composition.closePanel))

  return (
    <KeyboardRoom ref={room} {...usePanelRoom(composition)} style={styles.screen}>
      <View {...closesPanel} style={styles.header}>
        {header}
      </View>
      <View {...closesPanel} style={styles.messages}>
        <TimesDrag>{messages}</TimesDrag>
        <Separator distance={distance} />
        <NewestButton distance={distance} threshold={far} onPress={showNewest} />
      </View>
      {children}
    </KeyboardRoom>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background },
  header: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none', zIndex: 2 }, // also above what stands in the field
  messages: { flex: 1, marginTop: headerHeightWithPadding },
})
