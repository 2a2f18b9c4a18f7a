import type { StackNavigationOptions } from '@react-navigation/stack'
import { Navigator } from '@/navigation/navigator'
import type { ScreenOptionsProps } from '@/navigation/route-params'
import { HeaderBackButton } from '@/navigation/screen-options/header-back-button'
import { platformName } from '@/platform/device/platform-name'
import { strings } from '@/resources/strings'
import { brandFontFamilyBold, colors, palette, scaleSize } from '@/resources/theme'

/** The background of the screen is visible while the screen's code is loading. */
export const profileScreenOptions: StackNavigationOptions = {
  headerShown: false,
  cardStyle: { backgroundColor: colors.brandGround, flex: 1 },
}

export const mediaViewerScreenOptions: StackNavigationOptions = {
  headerTransparent: true,
  headerBackground: undefined,
  headerStyle: undefined,
  headerTintColor: colors.onColor,
  headerLeftContainerStyle: { marginStart: platformName() === 'ios' ? 16 : 5 },
  cardStyle: { backgroundColor: palette.black, flex: 1 },
}

/** If the user has pressed "Report" in a menu, the back button in the header opens this menu again. */
export const reportScreenOptions = ({ route }: ScreenOptionsProps<'Report'>): StackNavigationOptions => ({
  title: strings['report-screen-title'],
  headerTitleAlign: 'center',
  headerTitleStyle: { color: colors.headerTitle, fontFamily: brandFontFamilyBold, fontSize: scaleSize(18) },
  headerLeft: () => (
    <HeaderBackButton
      onPress={() => {
        Navigator.pop()
        route.params?.openReportModal?.()
      }}
    />
  ),
})
