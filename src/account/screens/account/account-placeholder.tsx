import { StyleSheet } from 'react-native'
import { useUploadErrorAlert } from '@/components/add-media/upload-error'
import { useAddMedia } from '@/components/add-media/use-add-media'
import { BaseButton } from '@/components/base-button/base-button'
import { PlaceholderScreen } from '@/components/placeholder-screen/placeholder-screen'
import { context } from '@/core/context'
import { AccountRoutes } from '@/navigation/routes'
import { strings } from '@/resources/strings'

/** What the gallery and the settings will have stands here until they do. */
export const AccountPlaceholder = () => {
  const { handleAddMedia } = useAddMedia()
  useUploadErrorAlert()

  return (
    <PlaceholderScreen>
      <BaseButton
        title={strings['add-content-plus']}
        style={styles.button}
        onPress={() => handleAddMedia(AccountRoutes.Account)}
      />
      <BaseButton
        title={strings['account-screen-logout-button-title']}
        style={styles.button}
        onPress={() => context.auth.actions.logout()}
      />
    </PlaceholderScreen>
  )
}

const styles = StyleSheet.create({ button: { width: 160 } })
