import { ActionScreen } from '@/core/enums'
import { useParams } from '@/navigation/use-params'
import { ActivateAccountPage } from './activate-account-page'
import { DisableNotificationsPage } from './disable-notifications-page'
import { HideAccountPage } from './hide-account-page'
import { useTrackNotificationPermission } from './use-track-notification-permission'

/** What can be done instead of leaving for good. A hidden account can be shown again here. */
export const AccountActionDescriptionScreen = () => {
  const { actionScreen, onComplete } = useParams<'AccountActionDescription'>()
  useTrackNotificationPermission()

  if (actionScreen === ActionScreen.ActivateAccount) return <ActivateAccountPage onComplete={onComplete} />
  if (actionScreen === ActionScreen.DisableNotifications) return <DisableNotificationsPage />
  return <HideAccountPage />
}
