import { HeaderTitle } from '@react-navigation/elements'
import type { StackNavigationOptions } from '@react-navigation/stack'
import { platformName } from '@/platform/device/platform-name'
import { androidOnlyStyle, brandFontFamily, colors } from '@/resources/theme'
import { HeaderBackButton } from './header-back-button'

/** The default options of all stacks: a flat white header, and cards that slide in from the right. */
export const defaultScreenOptions: StackNavigationOptions = {
  title: '',
  headerStyle: { backgroundColor: colors.background },
  headerShadowVisible: false,
  headerBackButtonDisplayMode: 'minimal', // no text beside the arrow, because it would shorten the title on iPhones
  headerTitleAlign: platformName() === 'ios' ? 'center' : 'left',
  // An empty title isn't rendered, because screen readers would stop at it.
  headerTitle: (props) => (props.children ? <HeaderTitle {...props} /> : null),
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
  // Not `marginLeft`, because React Navigation's own `marginStart` overrides it on phones.
  headerLeftContainerStyle: { marginStart: 16 },
  headerRightContainerStyle: { marginEnd: 16 }, // as on the left, so that a centred title is in the middle
  // In browsers, limits the screen to the height of the window. Otherwise lists would render all of their rows.
  cardStyle: { flex: 1 },
  animation: 'slide_from_right',
}
