import type { StackNavigationOptions } from '@react-navigation/stack'
import { ActionScreen } from '@/core/enums'
import type { ScreenOptionsProps } from '@/navigation/route-params'
import { strings } from '@/resources/strings'
import { brandFontFamily, colors, palette } from '@/resources/theme'
import { FadingHeaderBackground, WhiteHeaderBackground } from './components/header-backgrounds'

/** Sets the background colour here, because it has to be visible before the screen's code is loaded. */
export const accountScreenOptions: StackNavigationOptions = {
  headerShown: false,
  cardStyle: { backgroundColor: colors.brandGround, flex: 1 },
}

/** The options of the screens for badges and totems, whose content scrolls beneath the header. */
export const badgesAndTotemsScreenOptions: StackNavigationOptions = {
  ...accountScreenOptions,
  headerShown: true,
  headerTransparent: true,
  headerStyle: undefined,
  headerBackground: FadingHeaderBackground,
  headerTintColor: colors.onColor,
}

/** For screens on which the user has to do something first. The user can't go back before. */
const withoutWayBack: StackNavigationOptions = { headerLeft: () => null, gestureEnabled: false }

export const verifyPhotoScreenOptions = ({ route }: ScreenOptionsProps<'VerifyPhoto'>): StackNavigationOptions => ({
  title: strings['mirror-photo'],
  ...(route.params?.preventNavigate && withoutWayBack),
})

export const accountActionScreenOptions = ({
  route,
}: ScreenOptionsProps<'AccountActionDescription'>): StackNavigationOptions =>
  route.params?.actionScreen === ActionScreen.ActivateAccount ? withoutWayBack : {}

/** The default options of the account tab's screens, and the options of the FAQ screens. */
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
