import { ActionScreen } from '@/core/enums'
import { useParams } from '@/navigation/use-params'
import { ActivateAccountPage } from './activate-account-page'
import { HideAccountPage } from './hide-account-page'

/** Hides the account, and then is where it can be shown again. */
export const AccountActionDescriptionScreen = () => {
  const { actionScreen, onComplete } = useParams<'AccountActionDescription'>()
  return actionScreen === ActionScreen.ActivateAccount ? (
    <ActivateAccountPage onComplete={onComplete} />
  ) : (
    <HideAccountPage />
  )
}
