import { useState } from 'react'
import { useIcebreakers } from '@/chat/hooks/icebreakers-and-stickers'
import { useMessage } from '@/chat/hooks/messages'
import { context } from '@/context'
import { useCurrentUserId, useStream } from '@/hooks'
import { STICKERS_TEXT } from '@/models/messages/reply-message'
import { isCustomerSupport } from '@/models/people/is-customer-support'
import { MessageItem } from '../../components/message-item'
import type { ShownMessage } from '../../components/message-row-props'
import { MessageBubble } from '../../components/messages/message-bubble'

interface LastMessageProps {
  userId: string
  /** The tag of the oldest loaded message. Undefined until messages are loaded. */
  oldestTag?: string
}

/**
 * Shows the newest message of a chat while the chat is being fetched. The message comes from the list of chats. Only
 * plain texts are shown.
 */
export const NewestMessagePreview = ({ userId, oldestTag = '' }: LastMessageProps) => {
  const newest = useStream(context.contacts.selectors.contactById$(userId))
  const [newestAtFirst] = useState(newest)
  const oldest = useMessage(userId, oldestTag)
  // If messages are loaded, `newest` may be one that the user has just sent, so this uses the first render's value.
  const chat = oldestTag ? newestAtFirst : newest
  const me = useCurrentUserId()
  const { text = '', meta, 'sender-id': sender, 'text-id': notice } = chat?.payload ?? {}
  const cards = [STICKERS_TEXT, ...useIcebreakers().map((icebreaker) => icebreaker.text)]
  const isHeld = oldest && chat && (oldest.id === chat.payload?.id || oldest.timestamp <= chat.timestamp)
  if (isHeld || !chat || !text || notice || meta?.reference || cards.includes(text) || isCustomerSupport(userId))
    return null

  const message: ShownMessage = {
    key: userId,
    isOwn: sender === me,
    timestamp: chat.timestamp,
    body: { kind: 'text', text },
    delivery: 'sent',
    isEdited: false,
  }
  return (
    <MessageItem message={message} older={message}>
      <MessageBubble message={message} />
    </MessageItem>
  )
}
