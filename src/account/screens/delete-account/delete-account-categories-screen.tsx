import { ProfileSettingsNavButton } from '@/account/components/profile-settings-nav-button'
import { SettingsPage } from '@/account/components/settings-page'
import { SettingsSeparator } from '@/account/components/settings-separator'
import { useFreeCoinsOffer } from '@/account/flow/free-coins-offer'
import { ActionScreen, GrabCoinsType } from '@/core/enums'
import { Navigator } from '@/navigation/navigator'
import { AccountRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'

const openHiding = () =>
  Navigator.navigate(AccountRoutes.AccountActionDescription, { actionScreen: ActionScreen.HideAccount })
const openNotifications = () => Navigator.navigate(AccountRoutes.NotificationsConfig)
const openReasons = () => Navigator.navigate(AccountRoutes.DeleteAccountReasons)

/** Offers alternatives before the user deletes the account. */
export const DeleteAccountCategoriesScreen = () => {
  const offerCoins = useFreeCoinsOffer()

  return (
    <SettingsPage
      title={strings['profile-settings-delete-account']}
      subtitle={strings['profile-settings-delete-account-subtitle']}
    >
      <ProfileSettingsNavButton
        text={strings['profile-settings-hide-account']}
        onPress={() => offerCoins(GrabCoinsType.Hide, openHiding)}
      />
      <SettingsSeparator />
      <ProfileSettingsNavButton text={strings['profile-settings-disable-notifications']} onPress={openNotifications} />
      <SettingsSeparator />
      <ProfileSettingsNavButton text={strings['profile-settings-delete-account']} onPress={openReasons} />
      <SettingsSeparator />
    </SettingsPage>
  )
}
