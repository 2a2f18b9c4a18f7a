import { useNavigation } from '@react-navigation/native'
import { LinkLikeButton } from '@/account/components/link-like-button'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { context } from '@/core/context'
import { useDisabledBackButton, useLogoutActionSheet } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { AppRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'
import { ActionPage } from './action-page'
import { useHiddenTag } from './use-hidden-tag'

/** Whoever is hidden comes back here, or signs out: there is no other way on. */
export const ActivateAccountPage = ({ onComplete }: { onComplete?: () => void }) => {
  const navigation = useNavigation()
  const { isBusy, setHidden } = useHiddenTag()
  const { showLogoutActionSheet } = useLogoutActionSheet(context.auth.actions.logout)
  useDisabledBackButton()

  const activate = async () => {
    if (!(await setHidden(false))) return
    Annals.trackEvent(AnnalsEvents.ActivateAccount)
    if (navigation.canGoBack()) navigation.goBack()
    else Navigator.navigate(AppRoutes.SwipesTab)
    onComplete?.()
  }

  return (
    <ActionPage
      title={strings['account-action-profile-hidden']}
      text={strings['account-action-hidden-description']}
      buttonTitle={strings['account-action-activate']}
      isBusy={isBusy}
      onPress={activate}
    >
      <LinkLikeButton title={strings['account-screen-logout-button-title']} onPress={showLogoutActionSheet} />
    </ActionPage>
  )
}
