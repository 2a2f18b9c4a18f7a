import { StyleSheet } from 'react-native'
import { bottomInset, colors, deviceWidth, scaleSize, systemButtonsHeight } from '@/resources/theme'

export const tabBarHeight = scaleSize(58)
const GAP = scaleSize(46)
/** The space below the floating tab bar. It includes the height of Android's navigation buttons. */
export const bottom = GAP + systemButtonsHeight
/** The space that a screen has to leave free at the bottom for the tab bar. */
export const tabBarBottomOffset = tabBarHeight + bottom
export const tabBarBottomOffsetWithInset = tabBarHeight + GAP + bottomInset
/** The position of the hidden tab bar, below the bottom edge of the screen. */
export const negativeBottomPosition = -tabBarBottomOffset
export const tabBarBorderRadius = tabBarHeight / 2

export const tabBarStyles = StyleSheet.create({
  tabBarPrimary: {
    backgroundColor: colors.transparent,
    borderRadius: tabBarBorderRadius,
    borderTopWidth: 0,
    bottom: 0,
    elevation: 0,
    height: tabBarHeight,
    position: 'absolute',
    start: 0.09 * deviceWidth, // not `left`, which React Navigation's own `start` overrides on phones
    width: 0.82 * deviceWidth,
  },
  tabBarBackground: { backgroundColor: colors.tabBar },
  tabBarItem: { height: tabBarHeight },
  snowBorder: { bottom: -scaleSize(30), left: scaleSize(9), position: 'absolute', width: scaleSize(354) },
})
