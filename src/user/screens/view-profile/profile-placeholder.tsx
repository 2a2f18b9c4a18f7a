import { useNavigation } from '@react-navigation/native'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { FailureView } from '@/components/failure-view/failure-view'
import { HeaderBackButton } from '@/navigation/screen-options/header-back-button'
import { strings } from '@/resources/strings'
import { colors, scaleSize, topInset } from '@/resources/theme'

interface ProfilePlaceholderProps {
  hasFailed: boolean
  isLoading: boolean
  onRetry: () => void
}

/** Shown while a person's profile is loading, or after an error. */
export const ProfilePlaceholder = ({ hasFailed, isLoading, onRetry }: ProfilePlaceholderProps) => {
  const { goBack } = useNavigation()

  return (
    <View aria-busy={isLoading} style={styles.screen}>
      {hasFailed ? (
        <FailureView text={strings['read-profile-error']} color={colors.onColor} busy={isLoading} onRetry={onRetry} />
      ) : (
        <ActivityIndicator size="large" color={colors.onColor} />
      )}
      <View style={styles.back}>
        <HeaderBackButton onPress={goBack} tintColor={colors.onColor} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.brandGround, flex: 1, justifyContent: 'center' },
  back: { left: scaleSize(16), position: 'absolute', top: topInset + scaleSize(9) },
})
