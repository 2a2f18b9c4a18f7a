import { StackActions, useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback } from 'react'
import { StyleSheet, View } from 'react-native'
import { useUploadErrorAlert } from '@/components/add-media/upload-error'
import { useAddMedia } from '@/components/add-media/use-add-media'
import { BaseButton } from '@/components/base-button/base-button'
import { Button } from '@/components/button/button'
import { Text } from '@/components/text/text'
import { context } from '@/context'
import { VerificationTag } from '@/core/enums'
import { useDisabledBackButton, useStream } from '@/hooks'
import { AppRoutes, RootRoutes } from '@/navigation/routes'
import { useParams } from '@/navigation/use-params'
import { strings } from '@/resources/strings'
import { bottomInset, colors, scaleSizeByHeight } from '@/resources/theme'
import { SelfiePair } from './selfie-pair'

/** Opens the feed. The user can't go back to this screen from there. */
const openSwipes = StackActions.popTo(RootRoutes.App, { screen: AppRoutes.SwipesTab })

/** Lets the user take a selfie in a given pose, to prove that the photos of the profile are real. */
export const VerifyPhotoScreen = () => {
  const { onComplete, preventNavigate = false } = useParams<'VerifyPhoto'>()
  const navigation = useNavigation()
  const verification = useStream(context.currentUser.selectors.verification$)
  // If the user can't leave this screen, it also closes when they have sent the selfie from another phone.
  const isSentElsewhere = preventNavigate && verification === VerificationTag.InProgress
  const isDone = verification === VerificationTag.Verified || isSentElsewhere
  const { selectedMedia: selfie, takePhoto, uploadSelectedMedia } = useAddMedia(false)
  useDisabledBackButton(!preventNavigate)
  useUploadErrorAlert() // shows the alert about an earlier failed upload, if no other screen has shown it

  useFocusEffect(
    useCallback(() => {
      if (!isDone) return
      onComplete?.()
      navigation.dispatch(openSwipes)
    }, [isDone, onComplete, navigation]),
  )

  /** Closes the screen before the upload starts, because the upload may open another screen. */
  const submit = () => {
    if (!navigation.isFocused()) return // ignores the second press of a double press, while the screen is closing
    onComplete?.()
    if (navigation.canGoBack()) navigation.goBack()
    else navigation.dispatch(openSwipes)
    uploadSelectedMedia({ verification: true })
  }

  return (
    <View style={styles.screen}>
      <View style={styles.content}>
        <SelfiePair selfie={selfie?.uri} />
        <Text style={styles.instructions}>{strings['verify-photo-instructions']}</Text>
      </View>
      <View style={styles.buttons}>
        {selfie ? (
          <>
            <BaseButton
              title={strings['retake-photo']}
              style={styles.secondary}
              titleStyle={styles.secondaryTitle}
              onPress={takePhoto}
            />
            <Button title={strings['sumbmit-photo']} onPress={submit} />
          </>
        ) : (
          <Button title={strings['take-photo']} onPress={takePhoto} />
        )}
      </View>
      <Text style={styles.terms}>{strings['verify-photo-terms']}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {
    backgroundColor: colors.background,
    flex: 1,
    paddingBottom: bottomInset + 16,
  },
  content: { flex: 1, gap: scaleSizeByHeight(24), justifyContent: 'center' },
  instructions: { fontSize: 16, lineHeight: 22, textAlign: 'center' },
  buttons: { gap: 12, padding: 20 },
  secondary: { backgroundColor: colors.surface, borderRadius: 28, height: 56 },
  secondaryTitle: { color: colors.link },
  terms: { color: colors.secondaryText, fontSize: 13, lineHeight: 18, paddingHorizontal: 24, textAlign: 'center' },
})
