import { memo } from 'react'
import { openChat } from '@/contacts/components/open-chat'
import { useContact } from '@/contacts/hooks/lists'
import { useCurrentUserId, useUserBlocking } from '@/hooks'
import { isCustomerSupport } from '@/models/people/is-customer-support'
import { ChatRow } from './chat-row'
import { getChatRowText } from './chat-row-text'

/** The row of one chat. A new message in another chat doesn't render this row again. */
export const ChatsListItem = memo(({ userId }: { userId: string }) => {
  const contact = useContact(userId)
  const me = useCurrentUserId()
  const isBlocked = useUserBlocking().blockedUsers.includes(userId)
  const user = contact?.['user-details']
  if (!contact || !user) return null

  const isSupport = isCustomerSupport(userId)
  const isAnswered = String(contact.payload?.['sender-id']) === me
  return (
    <ChatRow
      user={user}
      name={isSupport ? user.name?.toUpperCase() : user.name}
      isVerified={user.isVerified && !isSupport}
      text={getChatRowText(contact)}
      unread={contact.stack}
      isYourTurn={!isSupport && !isAnswered && !isBlocked}
      onPress={() => openChat(user)}
    />
  )
})
