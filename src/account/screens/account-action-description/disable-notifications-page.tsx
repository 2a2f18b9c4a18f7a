import { Navigator } from '@/navigation/navigator'
import { AccountRoutes } from '@/navigation/routes'
import { openSystemSettings } from '@/platform/sharing/links'
import { strings } from '@/resources/strings'
import { AccountActionPage } from './account-action-page'

/** Opens the phone's settings for this application, or in browsers the application's own notification settings. */
const openSettings = () => {
  if (!openSystemSettings()) Navigator.navigate(AccountRoutes.NotificationsConfig)
}

export const DisableNotificationsPage = () => (
  <AccountActionPage
    title={strings['profile-settings-disable-notifications']}
    text={strings['account-action-disable-notifications-description']}
    buttonTitle={strings['account-action-open-settings']}
    onPress={openSettings}
  />
)
