import { useParams } from '@/navigation/use-params'
import { MatchScreenContent } from './match-screen-content'

/** Shown when the user and another person have just matched. */
export const MatchCongratulationsScreen = () => {
  const { matchedUser, currentUser } = useParams<'MatchCongratulationsModal'>()

  return <MatchScreenContent userId={matchedUser.id} matchedUser={matchedUser} currentUser={currentUser} />
}
