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
  /** The oldest one that is held, when something was written before the chat could be read. */
  oldestTag?: string
}

/**
 * The last message of a chat that is still being read, as the list of chats knows it: where it will stay, and only if it
 * will look the same.
 */
export const NewestMessagePreview = ({ userId, oldestTag = '' }: LastMessageProps) => {
  const newest = useStream(context.contacts.selectors.contactById$(userId))
  const [newestAtFirst] = useState(newest)
  const oldest = useMessage(userId, oldestTag)
  const chat = oldestTag ? newestAtFirst : newest // the list of chats soon knows what was written since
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
