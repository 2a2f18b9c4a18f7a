import { type Ref, useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { SharedValue } from 'react-native-reanimated'
import { map } from 'rxjs'
import type { MessageListHandle } from '@/chat/components/message-list/listed-messages'
import { MessageList } from '@/chat/components/message-list/message-list'
import { MessagesPlaceholder } from '@/chat/components/message-list/messages-placeholder'
import { OlderMessagesSpinner } from '@/chat/components/message-list/older-messages-spinner'
import { useMessageAnnouncements } from '@/chat/components/message-list/use-message-announcements'
import type { MessageActions } from '@/chat/components/message-row-props'
import { DelayedSpinner } from '@/components/loading-view/delayed-spinner'
import { context } from '@/context'
import { deviceWidth, palette, scaleSize } from '@/resources/theme'
import { toShownGroupMessage } from '../../messages/shown-group-message'
import { GroupChatMutedBanner } from './group-chat-muted-banner'
import { GroupChatWelcomeMessage } from './group-chat-welcome-message'
import { GroupMessageRow } from './group-message-row'
import { useGroupMessageList } from './use-group-message-list'

interface GroupMessagesProps {
  groupId: string
  isPride: boolean
  /** What the user can do with a message. Later changes of this prop have no effect. */
  actions: MessageActions
  distance: SharedValue<number>
  ref: Ref<MessageListHandle>
}

export const GroupMessages = ({ groupId, isPride, actions, distance, ref }: GroupMessagesProps) => {
  const { keys, isOpen, isOpening, isRefreshing, isReadingOlder, askForOlder, refresh } = useGroupMessageList(groupId)
  const [renderMessage] = useState(() => (messageKey: string, olderKey?: string, newerKey?: string) => (
    <GroupMessageRow
      groupId={groupId}
      messageKey={messageKey}
      olderKey={olderKey}
      newerKey={newerKey}
      actions={actions}
    />
  ))

  const message$ = useCallback(
    (key: string) => {
      const { message$, user } = context.groupChats.selectors
      return message$(groupId, key).pipe(map((message) => message && toShownGroupMessage(message, user.id)))
    },
    [groupId],
  )
  useMessageAnnouncements(keys, message$)

  if (keys.length === 0 && !isOpen) return <MessagesPlaceholder />
  if (keys.length === 0)
    return (
      <View style={styles.beginning}>
        <GroupChatWelcomeMessage groupId={groupId} isPride={isPride} />
      </View>
    )
  return (
    <>
      <MessageList
        ref={ref}
        keys={keys}
        renderMessage={renderMessage}
        onNeedOlder={askForOlder}
        distance={distance}
        newestEnd={<GroupChatMutedBanner groupId={groupId} />}
        oldestEnd={<OlderMessagesSpinner isReading={isReadingOlder} />}
        refresh={{ isRefreshing, onRefresh: refresh }}
      />
      {keys.length === 1 && isOpening && (
        <View style={styles.overMessages}>
          <DelayedSpinner color={palette.electricViolet} />
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  beginning: { flex: 1, justifyContent: 'flex-end', padding: scaleSize(39), width: deviceWidth },
  overMessages: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
    width: deviceWidth,
  },
})
