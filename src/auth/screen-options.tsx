import type { StackNavigationOptions } from '@react-navigation/stack'
import { Documentation } from '@/core/enums'
import { Navigator } from '@/navigation/navigator'
import type { ScreenOptionsProps } from '@/navigation/route-params'
import { RegistrationQuizRoutes } from '@/navigation/routes'
import { HeaderBackButton } from '@/navigation/screen-options/header-back-button'
import { signInStrings } from '@/resources/strings/en/sign-in'
import { colors } from '@/resources/theme'

/** The background of a screen. It is visible while the code of the screen is loading. */
const cardStyle = { backgroundColor: colors.brandGround, flex: 1 }

/** The header has the colour of the form, and contains only a back button. */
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

/** Users who are blocked because of their age can't swipe back from this screen. */
export const eighteenPlusScreenOptions = ({ route }: ScreenOptionsProps<'EighteenPlus'>): StackNavigationOptions => ({
  headerShown: false,
  gestureEnabled: !route.params?.ageLessThanEighteen,
  cardStyle,
})
