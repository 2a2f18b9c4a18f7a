import { useIcebreakers } from '@/chat/hooks/icebreakers-and-stickers'
import { context } from '@/context'
import { useCurrentUserId, useStream } from '@/hooks'
import { STICKERS_TEXT } from '@/models/messages/reply-message'
import { isCustomerSupport } from '@/models/people/is-customer-support'
import { MessageItem } from '../../components/message-item'
import type { ShownMessage } from '../../components/message-row-props'
import { Bubble } from '../../components/messages/bubble'

/**
 * The last message of a chat that is still being read, as the list of chats knows it: where it will stay, and only if it
 * will look the same.
 */
export const LastMessage = ({ userId }: { userId: string }) => {
  const chat = useStream(context.contacts.selectors.contactById$(userId))
  const me = useCurrentUserId()
  const { text = '', meta, 'sender-id': sender, 'text-id': notice } = chat?.payload ?? {}
  const cards = [STICKERS_TEXT, ...useIcebreakers().map((icebreaker) => icebreaker.text)]
  if (!chat || !text || notice || meta?.reference || cards.includes(text) || isCustomerSupport(userId)) return null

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
      <Bubble message={message} />
    </MessageItem>
  )
}
