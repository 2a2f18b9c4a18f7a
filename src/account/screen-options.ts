import type { StackNavigationOptions } from '@react-navigation/stack'
import { ActionScreen } from '@/core/enums'
import type { ScreenOptionsProps } from '@/navigation/route-params'
import { strings } from '@/resources/strings'
import { brandFontFamily, colors, palette } from '@/resources/theme'
import { FadingHeaderBackground, WhiteHeaderBackground } from './components/header-backgrounds'

/** The ground is there before the code is. */
export const accountScreenOptions: StackNavigationOptions = {
  headerShown: false,
  cardStyle: { backgroundColor: colors.brandGround, flex: 1 },
}

/** For collections: they run beneath their header. */
export const badgesAndTotemsScreenOptions: StackNavigationOptions = {
  ...accountScreenOptions,
  headerShown: true,
  headerTransparent: true,
  headerStyle: undefined,
  headerBackground: FadingHeaderBackground,
  headerTintColor: colors.onColor,
}

/** For screens that are only left by doing what they ask for. */
const withoutWayBack: StackNavigationOptions = { headerLeft: () => null, gestureEnabled: false }

export const verifyPhotoScreenOptions = ({ route }: ScreenOptionsProps<'VerifyPhoto'>): StackNavigationOptions => ({
  title: strings['mirror-photo'],
  ...(route.params?.preventNavigate && withoutWayBack),
})

export const accountActionScreenOptions = ({
  route,
}: ScreenOptionsProps<'AccountActionDescription'>): StackNavigationOptions =>
  route.params?.actionScreen === ActionScreen.ActivateAccount ? withoutWayBack : {}

/** For the settings, and for the questions that are opened from them. */
export const settingsScreenOptions: StackNavigationOptions = {
  headerBackground: WhiteHeaderBackground,
  headerTintColor: palette.nepal,
}

const legalOptions = (title: string): StackNavigationOptions => ({
  title,
  headerTitleStyle: { color: colors.text, fontFamily: brandFontFamily, fontSize: 17 },
})
export const termsScreenOptions = legalOptions(strings['profile-settings-main-terms-of-use'])
export const privacyPolicyScreenOptions = legalOptions(strings['privacy-policy'])
