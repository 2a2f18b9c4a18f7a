import { useNavigation } from '@react-navigation/native'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Button } from '@/components/button/button'
import { Text } from '@/components/text/text'
import { TotemPicture } from '@/components/totem-picture/totem-picture'
import { useCurrentUserTotem, useTotemImageUri } from '@/hooks'
import { HeaderBackButton } from '@/navigation/screen-options/header-back-button'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, scaleSize, topInset } from '@/resources/theme'

interface UnreadProfileProps {
  hasFailed: boolean
  isLoading: boolean
  onRetry: () => void
}

/** Stands for somebody of whom nothing is known yet. */
export const UnreadProfile = ({ hasFailed, isLoading, onRetry }: UnreadProfileProps) => {
  const { goBack } = useNavigation()
  const ownTotem = useTotemImageUri(useCurrentUserTotem())

  return (
    <View aria-busy={isLoading} style={styles.screen}>
      {hasFailed ? (
        <>
          <TotemPicture image={ownTotem} size={scaleSize(180)} />
          <Text role="alert" style={styles.text}>
            {strings['read-profile-error']}
          </Text>
          <Button title={strings['try-again-button']} busy={isLoading} onPress={onRetry} style={styles.button} />
        </>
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
  screen: { alignItems: 'center', backgroundColor: colors.brandGround, flex: 1, justifyContent: 'center' },
  text: {
    color: colors.onColor,
    fontFamily: brandFontFamilyBold,
    fontSize: scaleSize(18),
    lineHeight: scaleSize(24),
    marginBottom: scaleSize(24),
    marginTop: scaleSize(32),
    textAlign: 'center',
  },
  button: { width: scaleSize(220) },
  back: { left: scaleSize(16), position: 'absolute', top: topInset + scaleSize(9) },
})
