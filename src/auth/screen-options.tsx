import type { StackNavigationOptions, StackScreenProps } from '@react-navigation/stack'
import { Documentation } from '@/components/sign-in/documentation'
import { Navigator } from '@/navigation/navigator'
import { type AnyParams, RegistrationQuizRoutes } from '@/navigation/routes'
import { HeaderBackButton } from '@/navigation/screen-options/header-back-button'
import { strings } from '@/resources/strings'
import { colors } from '@/resources/theme'

type Route = Pick<StackScreenProps<AnyParams>, 'route'>

/** Also the ground while the screen's code loads. */
const cardStyle = { backgroundColor: colors.brandGround, flex: 1 }

/** A flat header of the form's own colour, with nothing but the way back. */
export const formOptions: StackNavigationOptions = {
  headerStyle: { backgroundColor: colors.brandGround },
  headerTintColor: colors.onColor,
  cardStyle,
}

const goBackToQuiz = () => Navigator.navigate(RegistrationQuizRoutes.SignUpAndSave)

export const signUpOptions: StackNavigationOptions = {
  ...formOptions,
  gestureEnabled: false,
  headerLeft: () => <HeaderBackButton onPress={goBackToQuiz} tintColor={colors.onColor} />,
}

export const documentOptions = ({ route }: Route): StackNavigationOptions => {
  const { type }: { type?: unknown } = route.params ?? {}
  return { title: strings[type === Documentation.Privacy ? 'privacy-policy' : 'terms-of-use'] }
}

/** Who was found to be under age stays on the screen that says so. */
export const eighteenPlusOptions = ({ route }: Route): StackNavigationOptions => {
  const { ageLessThanEighteen = false }: { ageLessThanEighteen?: boolean } = route.params ?? {}
  return {
    headerShown: false,
    gestureEnabled: !ageLessThanEighteen,
    cardStyle,
  }
}
