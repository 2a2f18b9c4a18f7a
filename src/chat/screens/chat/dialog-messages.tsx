import { type Ref, useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { SharedValue } from 'react-native-reanimated'
import { map } from 'rxjs'
import { useMessages } from '@/chat/hooks/messages'
import { context } from '@/context'
import { scaleSize } from '@/resources/theme'
import type { MessageListHandle } from '../../components/message-list/listed-messages'
import { MessageList } from '../../components/message-list/message-list'
import { MessagesPlaceholder } from '../../components/message-list/messages-placeholder'
import { OlderMessagesSpinner } from '../../components/message-list/older-messages-spinner'
import { useMessageAnnouncements } from '../../components/message-list/use-message-announcements'
import type { MessageActions } from '../../components/message-row-props'
import { toShownMessage } from '../../dialog/shown-message'
import { DialogMessageRow } from './dialog-message-row'
import { EmptyChat } from './empty-chat'
import { NewestMessagePreview } from './newest-message-preview'
import { useIsNewMatch } from './use-is-new-match'

interface DialogMessagesProps {
  userId: string
  /** What the user can do with a message. Later changes of this prop have no effect. */
  actions: MessageActions
  distance: SharedValue<number>
  ref: Ref<MessageListHandle>
}

/** The messages of a one-to-one chat. */
export const DialogMessages = ({ userId, actions, distance, ref }: DialogMessagesProps) => {
  const { messagesIds, allMessagesLoaded, isLoading } = useMessages(userId)
  const isNewMatch = useIsNewMatch(userId)
  const [renderMessage] = useState(() => (tag: string, olderTag?: string) => (
    <DialogMessageRow userId={userId} tag={tag} olderTag={olderTag} actions={actions} />
  ))
  const message$ = useCallback(
    (tag: string) =>
      context.messages.selectors.message$(userId, tag).pipe(map((message) => message && toShownMessage(message))),
    [userId],
  )
  useMessageAnnouncements(messagesIds, message$)
  const askForOlder = () => {
    if (!allMessagesLoaded) context.messages.actions.fetchMessages({ userId, omit: messagesIds.length })
  }

  if (messagesIds.length === 0 && (allMessagesLoaded || isNewMatch)) return <EmptyChat userId={userId} />
  if (messagesIds.length === 0 && isLoading) {
    return (
      <View style={styles.reading}>
        <MessagesPlaceholder />
        <NewestMessagePreview userId={userId} />
      </View>
    )
  }
  return (
    <MessageList
      ref={ref}
      keys={messagesIds}
      renderMessage={renderMessage}
      onNeedOlder={askForOlder}
      distance={distance}
      oldestEnd={
        <View style={styles.oldestEnd}>
          <OlderMessagesSpinner isReading={isLoading && !allMessagesLoaded} />
          {isLoading && !allMessagesLoaded && <NewestMessagePreview userId={userId} oldestTag={messagesIds.at(-1)} />}
        </View>
      }
    />
  )
}

const styles = StyleSheet.create({
  /** While messages are loading, the newest one is at the bottom. So the end of a long message is visible. */
  reading: { flex: 1, justifyContent: 'flex-end' },
  oldestEnd: { gap: scaleSize(6) },
})
