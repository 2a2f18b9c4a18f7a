import { Annals, AnnalsEvents } from '@/core/analytics'
import { ActionScreen } from '@/core/enums'
import { Navigator } from '@/navigation/navigator'
import { AccountRoutes } from '@/navigation/routes'
import { useStackNavigation } from '@/navigation/use-stack-navigation'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { AccountActionPage } from './account-action-page'
import { useHideAccount } from './use-hide-account'

export const HideAccountPage = () => {
  const navigation = useStackNavigation<'AccountActionDescription'>()
  const { isBusy, setHidden } = useHideAccount()

  const hide = async () => {
    if (!(await setHidden(true))) return
    Annals.trackEvent(AnnalsEvents.HideAccount)
    const hidden = { actionScreen: ActionScreen.ActivateAccount }
    if (navigation.isFocused()) navigation.setParams(hidden)
    else Navigator.navigate(AccountRoutes.AccountActionDescription, hidden)
  }

  return (
    <AccountActionPage
      picture={images.pauseIco}
      title={strings['account-action-hide-my-account']}
      text={strings['account-action-hide-description']}
      buttonTitle={strings['description-hide-account']}
      isBusy={isBusy}
      onPress={hide}
    />
  )
}
