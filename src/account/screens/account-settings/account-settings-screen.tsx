import { StyleSheet, View } from 'react-native'
import { LinkLikeButton } from '@/account/components/link-like-button'
import { ProfileSettingsNavButton } from '@/account/components/profile-settings-nav-button'
import { SettingsPage } from '@/account/components/settings-page'
import { SettingsSeparator } from '@/account/components/settings-separator'
import { useLogoutActionSheet } from '@/account/hooks/use-logout-action-sheet'
import { context } from '@/context'
import { config } from '@/core/configuration'
import { useStream } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { AccountRoutes } from '@/navigation/routes'
import { formatString, strings } from '@/resources/strings'

const openEmail = () => Navigator.navigate(AccountRoutes.ChangeEmail)
const openPassword = () => Navigator.navigate(AccountRoutes.ChangePassword)
const openNotifications = () => Navigator.navigate(AccountRoutes.NotificationsConfig)
const openDeletion = () => Navigator.navigate(AccountRoutes.DeleteAccountCategories)

/** Settings for signing in and for notifications, with buttons to sign out and to delete the account. */
export const AccountSettingsScreen = () => {
  const name = useStream(context.currentUser.selectors.name$)
  const { showLogoutActionSheet } = useLogoutActionSheet(context.auth.actions.logout)
  const { 'show-logout': showLogout, 'show-delete-account': showDeleteAccount } = config.config.features

  return (
    <SettingsPage title={strings['profile-settings-main-account']}>
      <ProfileSettingsNavButton text={strings['profile-settings-main-edit-email']} onPress={openEmail} />
      <SettingsSeparator />
      <ProfileSettingsNavButton text={strings['profile-settings-main-edit-password']} onPress={openPassword} />
      <SettingsSeparator />
      <ProfileSettingsNavButton
        text={strings['profile-settings-main-edit-notifications']}
        onPress={openNotifications}
      />
      <SettingsSeparator />
      {showLogout && (
        <ProfileSettingsNavButton
          text={strings['account-screen-logout-button-title']}
          subtitle={name && formatString(strings['account-currentrly-logged-in'], name)}
          onPress={showLogoutActionSheet}
        />
      )}
      {showDeleteAccount && (
        <View style={styles.foot}>
          <LinkLikeButton title={strings['profile-settings-delete-my-account']} onPress={openDeletion} />
        </View>
      )}
    </SettingsPage>
  )
}

const styles = StyleSheet.create({
  foot: { marginTop: 'auto', paddingTop: 24 },
})
