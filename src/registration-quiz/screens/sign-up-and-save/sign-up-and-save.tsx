import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { RetryingImage } from '@/components/photo/retrying-image'
import { SignInOptions } from '@/components/sign-in/sign-in-options'
import { useAuthError } from '@/components/sign-in/use-auth-error'
import { context } from '@/context'
import { useTotem } from '@/hooks'
import { AuthErrors, OAuthSystems } from '@/models/auth/auth-state'
import { Navigator } from '@/navigation/navigator'
import { AuthRoutes } from '@/navigation/routes'
import { showAlert } from '@/platform/dialogs/alert'
import { onBackKey } from '@/platform/touch/back-key'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { bottomInset, deviceHeight, deviceWidth, palette, topInset } from '@/resources/theme'
import { Decorations } from '../../components/decorations'
import { QuestionTitle } from '../../components/question-title'
import { QuizStepContainer } from '../../components/quiz-step-container'
import { trackSignUpPressed } from '../../quiz-events'

const signUpByEmail = () => {
  trackSignUpPressed('email')
  Navigator.navigate(AuthRoutes.EmailSignUp)
}

/**
 * Errors without an alert. `Unknown` can mean that the user has cancelled. The e-mail forms show the other two.
 */
const silentErrors = new Set([
  AuthErrors.Unknown,
  AuthErrors.EmailSignUpAlreadyTaken,
  AuthErrors.EmailSignInWrongCredentials,
])

/** Lets a user without an account sign up, so that their totem is saved. */
export const SignUpAndSave = () => {
  const { signUpByApple, signUpByGoogle, signUpBySnapchat, resetError } = context.auth.actions
  const { image } = useTotem(context.quiz.selectors.processedResult?.totemId)
  const [isBusy, setIsBusy] = useState(false)

  useFocusEffect(useCallback(() => onBackKey(() => true), []))
  useAuthError((error) => {
    setIsBusy(false)
    if (!silentErrors.has(error)) showAlert(strings.error, strings['default-error-message'])
    resetError()
  })

  const signUpBy = (system: OAuthSystems, signUp: () => void) => () => {
    if (isBusy) return
    setIsBusy(true)
    trackSignUpPressed(system)
    signUp()
  }

  return (
    <QuizStepContainer style={styles.screen}>
      {image && <RetryingImage aria-hidden source={image} contentFit="contain" style={styles.totem} />}
      <Decorations pictures={decorations} />
      <View style={styles.options}>
        <QuestionTitle text={strings['sign-up-to-save-results']} style={styles.title} />
        <SignInOptions
          onShapchat={signUpBy(OAuthSystems.Snapchat, signUpBySnapchat)}
          onApple={signUpBy(OAuthSystems.Apple, signUpByApple)}
          onGoogle={signUpBy(OAuthSystems.Google, signUpByGoogle)}
          onEmail={signUpByEmail}
        />
      </View>
      <View style={styles.middle}>{isBusy && <ActivityIndicator size="large" color={palette.orange} />}</View>
    </QuizStepContainer>
  )
}

const decorations = [[images.signUpIcons, { right: 0, top: topInset + 30 }]] as const

/** In points. The empty height above the title, where the totem is. */
const ROOM = deviceHeight - topInset - bottomInset - 315
const TOTEM = Math.min(1.05 * deviceWidth, 0.48 * deviceHeight, 1.05 * ROOM)

const styles = StyleSheet.create({
  screen: {
    backgroundColor: palette.electricViolet,
    justifyContent: 'flex-end',
    overflow: 'hidden',
    paddingBottom: bottomInset + 24,
    paddingHorizontal: 24,
  },
  totem: {
    height: TOTEM,
    left: -0.25 * TOTEM,
    position: 'absolute',
    top: topInset - 0.1 * TOTEM,
    transform: [{ rotate: '45deg' }],
    width: TOTEM,
  },
  options: { gap: 20 },
  title: { fontSize: 28, lineHeight: 33, textAlign: 'left', textTransform: 'none' },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
})
