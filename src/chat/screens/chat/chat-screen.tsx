import { BlockedUserPanel } from '@/components/blocked-user-panel/blocked-user-panel'
import { withFastFirstRender } from '@/components/fast-first-render/with-fast-first-render'
import { useIsBlocked, useUser } from '@/hooks'
import { UserFetchStatus } from '@/models/users/create-users-model'
import { useParams } from '@/navigation/use-params'
import { Conversation } from './conversation'
import { InitialChatView } from './initial-chat-view'
import { useFirstMessageAnalytics, useLeaveDeletedChat, useRevealOtherTotem } from './use-background-tasks'
import { useGoBack } from './use-go-back'
import { useInviteOffer } from './use-invite-offer'
import { useMarkAsRead } from './use-mark-as-read'
import { useMessageCounts } from './use-message-counts'
import { useOtherPerson } from './use-other-person'
import { useWritingRights } from './use-writing-rights'

const Chat = () => {
  const { userId, screen } = useParams<'Chat'>()
  const { user, status } = useUser(userId)
  const person = useOtherPerson(user)
  const isBlocked = useIsBlocked(userId)
  const isGone = status === UserFetchStatus.Gone
  const exchange = useMessageCounts(userId)
  const rights = useWritingRights(person, exchange)
  const goBack = useGoBack()

  useMarkAsRead(userId)
  useLeaveDeletedChat(userId, isGone)
  useInviteOffer(userId, isBlocked)
  useRevealOtherTotem(user.totem?.totemId, exchange)
  useFirstMessageAnalytics({ userId, screen, outgoing: exchange.outgoing, hasMatch: rights.hasMatch })

  if (isBlocked || isGone) {
    return <BlockedUserPanel userId={userId} isBlocked={isBlocked} leave={goBack} />
  }
  return <Conversation user={person} rights={rights} />
}

/** A one-to-one chat. Most new messages only rerender the list of messages. */
export const ChatScreen = withFastFirstRender(InitialChatView, Chat)
