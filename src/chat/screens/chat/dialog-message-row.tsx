import { memo } from 'react'
import { MessageRow } from '@/chat/components/message-row/message-row'
import { useMessage } from '@/chat/hooks/messages'
import { MessageItem } from '../../components/message-item'
import type { MessageActions } from '../../components/message-row-props'
import { toShownMessage } from '../../dialog/shown-message'

interface DialogMessageRowProps {
  userId: string
  tag: string
  olderTag?: string
  actions: MessageActions
}

/** One message of a one-to-one chat. */
export const DialogMessageRow = memo(({ userId, tag, olderTag = '', actions }: DialogMessageRowProps) => {
  const message = useMessage(userId, tag)
  const older = useMessage(userId, olderTag)
  if (!message) return null

  const shown = toShownMessage(message)
  return (
    <MessageItem message={shown} older={older && toShownMessage(older)}>
      <MessageRow message={shown} isLastOfRun actions={actions} />
    </MessageItem>
  )
})
