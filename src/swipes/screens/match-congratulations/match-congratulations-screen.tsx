import { useParams } from '@/navigation/use-params'
import { MatchScreenContent } from './match-screen-content'

/** Somebody has just liked the user back. */
export const MatchCongratulationsScreen = () => {
  const { matchedUser, currentUser } = useParams<'MatchCongratulationsModal'>()

  return <MatchScreenContent userId={matchedUser.id} matchedUser={matchedUser} currentUser={currentUser} />
}
