import { Image, Pressable, StyleSheet } from 'react-native'
import { useCurrentUserId } from '@/hooks'
import { RegistrationQuizRoutes } from '@/navigation/routes'
import { images } from '@/resources/images'
import { strings } from '@/resources/strings'
import { colors, hitSlop, palette } from '@/resources/theme'
import { canGoBack, goBackFrom } from './go-back'
import { backButtonTop } from './quiz-layout'

const { HeadOrHeartQuestion, DailyRoutineQuestion, GenderNeutralQuestion, YourTypeQuestion } = RegistrationQuizRoutes

/** The colours of the back arrow and the progress bar on light screens. On all other screens, the arrow is white. */
export const headerColorsOnLightScreens: Partial<Record<RegistrationQuizRoutes, string>> = {
  [HeadOrHeartQuestion]: palette.nepal,
  [DailyRoutineQuestion]: palette.nepal,
  [GenderNeutralQuestion]: palette.nepal,
  [YourTypeQuestion]: palette.fiord,
}

export const GoBackButton = ({ route }: { route: RegistrationQuizRoutes }) => {
  const userId = useCurrentUserId()
  if (!canGoBack(route, userId)) return null

  return (
    <Pressable
      role="button"
      aria-label={strings['navigation-bar-back-button-accessibility-label']}
      hitSlop={hitSlop}
      onPress={() => goBackFrom(route)}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Image
        source={images.backArrow}
        style={[styles.arrow, { tintColor: headerColorsOnLightScreens[route] ?? colors.onColor }]}
      />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    height: 24,
    justifyContent: 'center',
    left: 15,
    position: 'absolute',
    top: backButtonTop,
    width: 24,
  },
  pressed: { opacity: 0.5 },
  arrow: { height: 22, width: 14 },
})
