import { useCurrentUser, useUser } from '@/hooks'
import { useParams } from '@/navigation/use-params'
import { MatchView } from './match-view'

/** The same, opened by a link or a push: who it is has to be read first. */
export const MatchCongratulationsDeeplinkScreen = () => {
  const { attendeeId } = useParams<'MatchCongratulationsDeeplinkModal'>()
  const { user: currentUser } = useCurrentUser()
  const { user: matchedUser } = useUser(attendeeId)

  return <MatchView userId={attendeeId} matchedUser={matchedUser} currentUser={currentUser} />
}
