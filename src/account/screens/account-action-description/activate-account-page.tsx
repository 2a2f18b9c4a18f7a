import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { LinkLikeButton } from '@/account/components/link-like-button'
import { useLogoutActionSheet } from '@/account/hooks/use-logout-action-sheet'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { UserTagType } from '@/core/enums'
import { useDisabledBackButton, useStream } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { AppRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'
import { AccountActionPage } from './account-action-page'
import { useHideAccount } from './use-hide-account'

/** Lets the user make a hidden account visible again, or sign out. Closes when the account is visible. */
export const ActivateAccountPage = ({ onComplete }: { onComplete?: () => void }) => {
  const navigation = useNavigation()
  const { isBusy, setHidden } = useHideAccount()
  const tags = useStream(context.currentUser.selectors.tags$)
  const isShown = tags?.includes(UserTagType.Hidden) === false
  const { showLogoutActionSheet } = useLogoutActionSheet(context.auth.actions.logout)
  useDisabledBackButton()

  const leave = useEffectEvent(() => {
    if (navigation.canGoBack()) navigation.goBack()
    else Navigator.navigate(AppRoutes.SwipesTab)
    onComplete?.()
  })
  useEffect(() => {
    if (isShown) leave()
  }, [isShown])

  const activate = async () => {
    if (await setHidden(false)) Annals.trackEvent(AnnalsEvents.ActivateAccount)
  }

  return (
    <AccountActionPage
      title={strings['account-action-profile-hidden']}
      text={strings['account-action-hidden-description']}
      buttonTitle={strings['account-action-activate']}
      isBusy={isBusy}
      onPress={activate}
    >
      <LinkLikeButton title={strings['account-screen-logout-button-title']} onPress={showLogoutActionSheet} />
    </AccountActionPage>
  )
}
