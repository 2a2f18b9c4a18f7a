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
  /** The chat's header. It is rendered in front of the messages. */
  header: ReactNode
  messages: ReactNode
  /** How far the user has scrolled away from the newest message, in points. */
  distance: SharedValue<number>
  /** In points. Beyond this distance, the button that scrolls to the newest message is visible. */
  far: number
  showNewest: () => void
  /** The message field, the notices above it, and layers over the chat, such as a timer. */
  children: ReactNode
}

/** The layout of one-to-one chats and group chats. */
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
  /** The header has to be above the icebreaker button, whose `zIndex` is 1. */
  header: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none', zIndex: 2 },
  messages: { flex: 1, marginTop: headerHeightWithPadding },
})
