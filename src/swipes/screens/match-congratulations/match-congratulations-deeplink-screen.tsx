import { useCurrentUser, useUser } from '@/hooks'
import { useParams } from '@/navigation/use-params'
import { MatchScreenContent } from './match-screen-content'

/** The same, opened by a link or a push: who it is has to be read first. */
export const MatchCongratulationsDeeplinkScreen = () => {
  const { attendeeId } = useParams<'MatchCongratulationsDeeplinkModal'>()
  const { user: currentUser } = useCurrentUser()
  const { user: matchedUser } = useUser(attendeeId)

  return <MatchScreenContent userId={attendeeId} matchedUser={matchedUser} currentUser={currentUser} />
}
