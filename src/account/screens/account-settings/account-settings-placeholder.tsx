import { BaseButton } from '@/components/base-button/base-button'
import { PlaceholderScreen } from '@/components/placeholder-screen/placeholder-screen'
import { context } from '@/core/context'
import { strings } from '@/resources/strings'

/** Has the way out until the account's settings stand here. */
export const AccountSettingsPlaceholder = () => (
  <PlaceholderScreen>
    <BaseButton
      title={strings['account-screen-logout-button-title']}
      style={button}
      onPress={() => context.auth.actions.logout()}
    />
  </PlaceholderScreen>
)

const button = { width: 160 }
