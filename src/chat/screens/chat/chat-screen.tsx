import { BlockedUserPanel } from '@/components/blocked-user-panel/blocked-user-panel'
import { knownFirst } from '@/components/known-first/known-first'
import { useIsBlocked, useUser } from '@/hooks'
import { UserStatus } from '@/models/users/create-users-model'
import { useParams } from '@/navigation/use-params'
import { Conversation } from './conversation'
import { KnownChat } from './known-chat'
import { useAttention } from './use-attention'
import { useBeginningAnalytics, useLeavingChat, useMetTotem } from './use-background-tasks'
import { useExchange } from './use-exchange'
import { usePerson } from './use-person'
import { useUnpaidMessage } from './use-unpaid-message'
import { useWayBack } from './use-way-back'
import { useWritingRights } from './use-writing-rights'

const Chat = () => {
  const { userId, screen } = useParams<'Chat'>()
  const { user, status } = useUser(userId)
  const person = usePerson(user)
  const isBlocked = useIsBlocked(userId)
  const isGone = status === UserStatus.Gone
  const exchange = useExchange(userId)
  const rights = useWritingRights(person, exchange)
  const goBack = useWayBack()

  useAttention(userId)
  useLeavingChat(userId, isGone)
  useUnpaidMessage(userId, isBlocked)
  useMetTotem(user.totem?.totemId, exchange)
  useBeginningAnalytics({ userId, screen, outgoing: exchange.outgoing, hasMatch: rights.hasMatch })

  if (isBlocked || isGone) {
    return <BlockedUserPanel userId={userId} isBlocked={isBlocked} leave={goBack} />
  }
  return <Conversation user={person} rights={rights} />
}

/** The talk with one person. A new message draws nothing here, but in the list alone. */
export const ChatScreen = knownFirst(KnownChat, Chat)
