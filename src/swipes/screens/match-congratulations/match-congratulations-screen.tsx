import { useParams } from '@/navigation/use-params'
import { MatchView } from './match-view'

/** Somebody has just liked the user back. */
export const MatchCongratulationsScreen = () => {
  const { matchedUser, currentUser } = useParams<'MatchCongratulationsModal'>()

  return <MatchView userId={matchedUser.id} matchedUser={matchedUser} currentUser={currentUser} />
}
