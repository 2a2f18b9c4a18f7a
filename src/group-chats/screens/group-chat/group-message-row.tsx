import { memo } from 'react'
import { MessageItem } from '@/chat/components/message-item'
import type { MessageActions } from '@/chat/components/message-row-props'
import { MessageRow } from '@/chat/components/messages/message-row'
import { context } from '@/core/context'
import { useGroupMessage } from '@/hooks'
import { shownGroupMessage } from '../../messages/shown-group-message'

interface GroupMessageRowProps {
  groupId: string
  messageKey: string
  olderKey?: string
  newerKey?: string
  actions: MessageActions
}

/** One message of a group. */
export const GroupMessageRow = memo((props: GroupMessageRowProps) => {
  const { groupId, messageKey, olderKey = '', newerKey = '', actions } = props
  const message = useGroupMessage(groupId, messageKey)
  const older = useGroupMessage(groupId, olderKey)
  const newer = useGroupMessage(groupId, newerKey)
  if (!message) return null

  const chatUserId = context.groupChats.selectors.user.id
  const shown = shownGroupMessage(message, chatUserId)
  return (
    <MessageItem message={shown} older={older && shownGroupMessage(older, chatUserId)}>
      <MessageRow message={shown} isLastOfRun={message.senderId !== newer?.senderId} actions={actions} />
    </MessageItem>
  )
})
