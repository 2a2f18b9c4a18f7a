import type { StackNavigationOptions } from '@react-navigation/stack'
import { ActionScreen } from '@/core/enums'
import type { ScreenProps } from '@/navigation/route-params'
import { strings } from '@/resources/strings'
import { brandFontFamily, colors, palette } from '@/resources/theme'
import { HeaderFade, WhiteHeader } from './components/header-fade'

/** The ground is there before the code is. */
export const accountOptions: StackNavigationOptions = {
  headerShown: false,
  cardStyle: { backgroundColor: colors.brandGround, flex: 1 },
}

/** For collections: they run beneath their header. */
export const collectionOptions: StackNavigationOptions = {
  ...accountOptions,
  headerShown: true,
  headerTransparent: true,
  headerStyle: undefined,
  headerBackground: HeaderFade,
  headerTintColor: colors.onColor,
}

/** For screens that are only left by doing what they ask for. */
const withoutWayBack: StackNavigationOptions = { headerLeft: () => null, gestureEnabled: false }

export const verifyPhotoOptions = ({ route }: ScreenProps<'VerifyPhoto'>): StackNavigationOptions => ({
  title: strings['mirror-photo'],
  ...(route.params?.preventNavigate && withoutWayBack),
})

export const accountActionOptions = ({ route }: ScreenProps<'AccountActionDescription'>): StackNavigationOptions =>
  route.params?.actionScreen === ActionScreen.ActivateAccount ? withoutWayBack : {}

/** For the settings, and for the questions that are opened from them. */
export const settingsOptions: StackNavigationOptions = { headerBackground: WhiteHeader, headerTintColor: palette.nepal }

const legalOptions = (title: string): StackNavigationOptions => ({
  title,
  headerTitleStyle: { color: colors.text, fontFamily: brandFontFamily, fontSize: 17 },
})
export const termsOptions = legalOptions(strings['profile-settings-main-terms-of-use'])
export const privacyPolicyOptions = legalOptions(strings['privacy-policy'])
