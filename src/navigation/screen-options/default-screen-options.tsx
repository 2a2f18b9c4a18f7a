import { HeaderTitle } from '@react-navigation/elements'
import type { StackNavigationOptions } from '@react-navigation/stack'
import { platformName } from '@/platform/device/platform-name'
import { androidOnlyStyle, brandFontFamily, colors } from '@/resources/theme'
import { HeaderBackButton } from './header-back-button'

/** What every stack gives its screens: a flat white header, and cards that come from the right. */
export const defaultScreenOptions: StackNavigationOptions = {
  title: '',
  headerStyle: { backgroundColor: colors.background },
  headerShadowVisible: false,
  headerBackButtonDisplayMode: 'minimal', // iPhones would cut a long title short, for words beside the arrow
  headerTitleAlign: platformName() === 'ios' ? 'center' : 'left',
  headerTitle: (props) => (props.children ? <HeaderTitle {...props} /> : null), // screen readers would stop at an empty one
  headerTitleAllowFontScaling: false,
  headerTitleStyle: {
    color: colors.headerTitle,
    fontFamily: brandFontFamily,
    fontSize: 17,
    ...androidOnlyStyle({ lineHeight: 20 }),
  },
  headerTintColor: colors.headerTitle,
  headerLeft: ({ canGoBack, onPress, tintColor }) =>
    canGoBack ? <HeaderBackButton onPress={onPress} tintColor={tintColor} /> : null,
  headerLeftContainerStyle: { marginStart: 16 }, // on phones "marginLeft" would lose against the library's "marginStart"
  headerRightContainerStyle: { marginEnd: 16 }, // as much as at the left, else the title is off-centre
  cardStyle: { flex: 1 }, // else it grows with its content in the browser, and lists draw all their rows
  animation: 'slide_from_right',
}
