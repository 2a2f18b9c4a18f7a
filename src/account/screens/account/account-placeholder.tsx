import { StyleSheet } from 'react-native'
import { BaseButton } from '@/components/base-button/base-button'
import { PlaceholderScreen } from '@/components/placeholder-screen/placeholder-screen'
import { context } from '@/core/context'
import { strings } from '@/resources/strings'

/** The way out stands here until the settings have one. */
export const AccountPlaceholder = () => (
  <PlaceholderScreen>
    <BaseButton
      title={strings['account-screen-logout-button-title']}
      style={styles.button}
      onPress={() => context.auth.actions.logout()}
    />
  </PlaceholderScreen>
)

const styles = StyleSheet.create({ button: { width: 160 } })
