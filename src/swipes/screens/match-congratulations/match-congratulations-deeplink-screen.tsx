import { useCurrentUser, useUser } from '@/hooks'
import { useParams } from '@/navigation/use-params'
import { MatchScreenContent } from './match-screen-content'

/**
 * The match screen after a press on a link or a push. Links and pushes contain only the person's id, so the person is
 * fetched.
 */
export const MatchCongratulationsDeeplinkScreen = () => {
  const { attendeeId } = useParams<'MatchCongratulationsDeeplinkModal'>()
  const { user: currentUser } = useCurrentUser()
  const { user: matchedUser } = useUser(attendeeId)

  return <MatchScreenContent userId={attendeeId} matchedUser={matchedUser} currentUser={currentUser} />
}
