import { BlockedUserPanel } from '@/components/blocked-user-panel/blocked-user-panel'
import { useIsBlocked, useMessages, useUser } from '@/hooks'
import { UserStatus } from '@/models/users/create-users-model'
import { useParams } from '@/navigation/use-params'
import { Conversation } from './conversation'
import { useAttention } from './use-attention'
import { useBeginningAnalytics, useMetTotem, useUploadAlert } from './use-background-tasks'
import { useExchange } from './use-exchange'
import { useUnpaidMessage } from './use-unpaid-message'
import { useWritingRights } from './use-writing-rights'

/** The talk with one person. */
export const ChatScreen = () => {
  const { userId, screen, userDetails } = useParams<'Chat'>()
  const { user, status } = useUser(userId)
  const { messagesIds, allMessagesLoaded } = useMessages(userId)
  const isBlocked = useIsBlocked(userId)
  const exchange = useExchange(userId, messagesIds)
  const rights = useWritingRights(userId, exchange)

  useAttention(userId, messagesIds[0])
  useUploadAlert()
  useUnpaidMessage(userId, messagesIds, isBlocked)
  useMetTotem(user.totem?.totemId, exchange)
  useBeginningAnalytics({ userId, screen, outgoing: exchange.outgoing, hasMatch: rights.hasMatch })

  if (isBlocked || status === UserStatus.Gone) return <BlockedUserPanel userId={userId} isBlocked={isBlocked} />
  return (
    <Conversation
      user={{ ...userDetails, ...user, id: userId }}
      messagesIds={messagesIds}
      rights={{ ...rights, notice: allMessagesLoaded ? rights.notice : undefined }}
    />
  )
}
