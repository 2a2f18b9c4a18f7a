import type { StackNavigationOptions } from '@react-navigation/stack'
import { Documentation } from '@/core/enums'
import { Navigator } from '@/navigation/navigator'
import type { ScreenOptionsProps } from '@/navigation/route-params'
import { RegistrationQuizRoutes } from '@/navigation/routes'
import { HeaderBackButton } from '@/navigation/screen-options/header-back-button'
import { signInStrings } from '@/resources/strings/en/sign-in'
import { colors } from '@/resources/theme'

/** Also the ground while the screen's code loads. */
const cardStyle = { backgroundColor: colors.brandGround, flex: 1 }

/** A flat header of the form's own colour, with nothing but the way back. */
export const authFormScreenOptions: StackNavigationOptions = {
  headerStyle: { backgroundColor: colors.brandGround },
  headerTintColor: colors.onColor,
  cardStyle,
}

const goBackToQuiz = () => Navigator.navigate(RegistrationQuizRoutes.SignUpAndSave)

export const signUpScreenOptions: StackNavigationOptions = {
  ...authFormScreenOptions,
  gestureEnabled: false,
  headerLeft: () => <HeaderBackButton onPress={goBackToQuiz} tintColor={colors.onColor} />,
}

export const legalDocumentScreenOptions = ({
  route,
}: ScreenOptionsProps<'PrivacyPolicyTerms'>): StackNavigationOptions => ({
  title: signInStrings[route.params?.type === Documentation.Privacy ? 'privacy-policy' : 'terms-of-use'],
})

/** Who was found to be under age stays on the screen that says so. */
export const eighteenPlusScreenOptions = ({ route }: ScreenOptionsProps<'EighteenPlus'>): StackNavigationOptions => ({
  headerShown: false,
  gestureEnabled: !route.params?.ageLessThanEighteen,
  cardStyle,
})
