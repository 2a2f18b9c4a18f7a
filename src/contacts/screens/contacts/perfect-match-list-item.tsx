import { openChat } from '@/contacts/components/open-chat'
import { useMatch, usePerfectMatchTimer } from '@/hooks'
import { strings } from '@/resources/strings'
import { ChatRow } from './chat-row'
import { PerfectMatchProgress } from './perfect-match-progress'
import { PerfectMatchTimer } from './perfect-match-timer'

/**
 * The row of the perfect match, a match with a time limit. It is above all chats while the user can write the first
 * message.
 */
export const PerfectMatchListItem = ({ userId }: { userId: string }) => {
  const user = useMatch(userId)?.['user-details']
  const { color, isExpired, timeLeftFormatted, timeLeftInPercent } = usePerfectMatchTimer({ isPerfectMatch: true })
  if (!user) return null

  return (
    <ChatRow
      user={user}
      name={user.name}
      isVerified={user.isVerified}
      text={strings['send-message-now']}
      pill={<PerfectMatchTimer timeLeftFormatted={timeLeftFormatted} color={color} />}
      ring={!isExpired && <PerfectMatchProgress timeLeftInPercent={timeLeftInPercent} color={color} />}
      onPress={() => openChat(user)}
    />
  )
}
