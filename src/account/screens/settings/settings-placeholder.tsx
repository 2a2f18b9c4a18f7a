import { BaseButton } from '@/components/base-button/base-button'
import { PlaceholderScreen } from '@/components/placeholder-screen/placeholder-screen'
import { Navigator } from '@/navigation/navigator'
import { AccountRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'

/** The way to the account's own settings, until the others stand here, too. */
export const SettingsPlaceholder = () => (
  <PlaceholderScreen>
    <BaseButton
      title={strings['profile-settings-main-account']}
      style={button}
      onPress={() => Navigator.navigate(AccountRoutes.AccountSettings)}
    />
  </PlaceholderScreen>
)

const button = { width: 160 }
