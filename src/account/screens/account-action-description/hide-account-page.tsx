import { Annals, AnnalsEvents } from '@/core/analytics'
import { ActionScreen } from '@/core/enums'
import { Navigator } from '@/navigation/navigator'
import { AccountRoutes } from '@/navigation/routes'
import { useStackNavigation } from '@/navigation/use-stack-navigation'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { ActionPage } from './action-page'
import { useHiddenTag } from './use-hidden-tag'

export const HideAccountPage = () => {
  const navigation = useStackNavigation<'AccountActionDescription'>()
  const { isBusy, setHidden } = useHiddenTag()

  const hide = async () => {
    if (!(await setHidden(true))) return
    Annals.trackEvent(AnnalsEvents.HideAccount)
    const hidden = { actionScreen: ActionScreen.ActivateAccount }
    if (navigation.isFocused()) navigation.setParams(hidden)
    else Navigator.navigate(AccountRoutes.AccountActionDescription, hidden)
  }

  return (
    <ActionPage
      picture={images.pauseIco}
      title={strings['account-action-hide-my-account']}
      text={strings['account-action-hide-description']}
      buttonTitle={strings['description-hide-account']}
      isBusy={isBusy}
      onPress={hide}
    />
  )
}
