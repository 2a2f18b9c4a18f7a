import { ActionScreen } from '@/core/enums'
import { useParams } from '@/navigation/use-params'
import { ActivateAccountPage } from './activate-account-page'
import { DisableNotificationsPage } from './disable-notifications-page'
import { HideAccountPage } from './hide-account-page'
import { useTrackNotificationPermission } from './use-track-notification-permission'

/**
 * Lets the user hide the account or turn off notifications, instead of deleting the account. Also makes a hidden
 * account visible again.
 */
export const AccountActionDescriptionScreen = () => {
  const { actionScreen, onComplete } = useParams<'AccountActionDescription'>()
  useTrackNotificationPermission()

  if (actionScreen === ActionScreen.ActivateAccount) return <ActivateAccountPage onComplete={onComplete} />
  if (actionScreen === ActionScreen.DisableNotifications) return <DisableNotificationsPage />
  return <HideAccountPage />
}
