import { Image, StyleSheet, View } from 'react-native'
import { ProfileSettingsGroupHeader } from '@/account/components/profile-settings-group-header'
import { ProfileSettingsNavButton } from '@/account/components/profile-settings-nav-button'
import { SettingsPage } from '@/account/components/settings-page'
import { SettingsSeparator } from '@/account/components/settings-separator'
import { openSupportChat } from '@/components/open-support-chat'
import { Text } from '@/components/text/text'
import { config } from '@/core/configuration'
import { useUser } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { AccountRoutes, RootRoutes } from '@/navigation/routes'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors } from '@/resources/theme'

const openQuestions = () => Navigator.navigate(RootRoutes.FAQ)
const openAccountSettings = () => Navigator.navigate(AccountRoutes.AccountSettings)
const openReport = () => Navigator.navigate(RootRoutes.Report)
const openPrivacyPolicy = () => Navigator.navigate(AccountRoutes.PrivacyPolicy)
const openTerms = () => Navigator.navigate(AccountRoutes.Terms)

/** The main page of the settings. */
export const ProfileSettingsScreen = () => {
  const { appVersion, customerSupport } = config.config
  const { name } = useUser(customerSupport.id).user

  return (
    <SettingsPage title="Settings" headerTitleStyle={styles.title}>
      <ProfileSettingsGroupHeader text={strings['profile-settings-main-main-group-title']} />
      <ProfileSettingsNavButton
        text={strings['profile-settings-main-help-and-support']}
        onPress={() => openSupportChat(name)}
      />
      <SettingsSeparator />
      <ProfileSettingsNavButton text={strings['profile-settings-main-faq']} onPress={openQuestions} />
      <SettingsSeparator />
      <ProfileSettingsNavButton text={strings['profile-settings-main-account']} onPress={openAccountSettings} />
      <SettingsSeparator />
      <ProfileSettingsNavButton text={strings.report} textStyle={styles.report} onPress={openReport} />
      <ProfileSettingsGroupHeader text={strings['profile-settings-main-legal-group-title']} />
      <ProfileSettingsNavButton text={strings['profile-settings-main-privacy-policy']} onPress={openPrivacyPolicy} />
      <SettingsSeparator />
      <ProfileSettingsNavButton text={strings['profile-settings-main-terms-of-use']} onPress={openTerms} />
      <ProfileSettingsGroupHeader text="" />
      <View style={styles.footer}>
        <Image source={images.tovraLogo} resizeMode="contain" style={styles.logo} />
        <Text style={styles.version}>{appVersion}</Text>
      </View>
    </SettingsPage>
  )
}

const styles = StyleSheet.create({
  title: { fontSize: 32, lineHeight: 38 },
  report: { color: colors.warning },
  footer: { alignItems: 'center', gap: 8, marginTop: 'auto' },
  logo: { height: 45, width: 70 },
  version: { color: colors.secondaryText, fontSize: 12 },
})
