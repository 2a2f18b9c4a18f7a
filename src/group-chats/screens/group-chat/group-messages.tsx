import { type Ref, useState } from 'react'
import type { SharedValue } from 'react-native-reanimated'
import type { MessageListHandle } from '@/chat/components/message-list/listed-messages'
import { MessageList } from '@/chat/components/message-list/message-list'
import { MessagesPlaceholder } from '@/chat/components/message-list/messages-placeholder'
import type { MessageActions } from '@/chat/components/message-row-props'
import { context } from '@/core/context'
import { LoadState } from '@/core/framework'
import { useGroupMessages, useStream } from '@/hooks'
import { GroupMessageRow } from './group-message-row'

interface GroupMessagesProps {
  groupId: string
  /** The same for the chat's whole life. */
  actions: MessageActions
  distance: SharedValue<number>
  ref: Ref<MessageListHandle>
}

/** What the members of a group have written. */
export const GroupMessages = ({ groupId, actions, distance, ref }: GroupMessagesProps) => {
  const { selectors, actions: model } = context.groupChats
  const keys = useGroupMessages(groupId)
  const isOpening = useStream(selectors.groupMessagesInitialLoadState$(groupId)) === LoadState.Pending
  const [renderMessage] = useState(() => (messageKey: string, olderKey?: string, newerKey?: string) => (
    <GroupMessageRow
      groupId={groupId}
      messageKey={messageKey}
      olderKey={olderKey}
      newerKey={newerKey}
      actions={actions}
    />
  ))
  const askForOlder = () => {
    if (!selectors.allMessagesLoaded(groupId)) model.getPreviousMessages({ groupId })
  }

  if (keys.length === 0 && isOpening) return <MessagesPlaceholder />
  return (
    <MessageList ref={ref} keys={keys} renderMessage={renderMessage} onNeedOlder={askForOlder} distance={distance} />
  )
}
