import { type ReactNode, type Ref, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { SharedValue } from 'react-native-reanimated'
import { getTapProps } from '@/platform/touch/taps'
import { colors } from '@/resources/theme'
import type { MessageComposition } from './composer/message-composition'
import { headerHeightWithPadding } from './header-sizes'
import { KeyboardSpace, type KeyboardSpaceHandle } from './keyboard-space'
import { DragToShowTimes } from './message-list/drag-to-show-times'
import { MessageListSeparator } from './message-list/message-list-separator'
import { NewestButton } from './message-list/newest-button'
import { useGifPanelSpace } from './use-gif-panel-space'

interface ChatFrameProps {
  room: Ref<KeyboardSpaceHandle>
  composition: MessageComposition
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
export const ChatLayout = (props: ChatFrameProps) => {
  const { room, composition, header, messages, distance, far, showNewest, children } = props
  const [closesPanel] = useState(() => getTapProps(composition.closePanel))

  return (
    <KeyboardSpace ref={room} {...useGifPanelSpace(composition)} style={styles.screen}>
      <View {...closesPanel} style={styles.header}>
        {header}
      </View>
      <View {...closesPanel} style={styles.messages}>
        <DragToShowTimes>{messages}</DragToShowTimes>
        <MessageListSeparator distance={distance} />
        <NewestButton distance={distance} threshold={far} onPress={showNewest} />
      </View>
      {children}
    </KeyboardSpace>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.background },
  header: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none', zIndex: 2 }, // also above what stands in the field
  messages: { flex: 1, marginTop: headerHeightWithPadding },
})
