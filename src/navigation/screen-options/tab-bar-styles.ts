import { StyleSheet } from 'react-native'
import { bottomInset, colors, deviceWidth, scaleSize, systemButtonsHeight } from '@/resources/theme'

export const tabBarHeight = scaleSize(58)
const GAP = scaleSize(46)
/** The gap under the floating bar, which stands clear of Android's own buttons. */
export const bottom = GAP + systemButtonsHeight
/** How far above the bottom edge a screen's content has to end, to stay clear of the bar. */
export const tabBarBottomOffset = tabBarHeight + bottom
export const tabBarBottomOffsetWithInset = tabBarHeight + GAP + bottomInset
/** Where the bar hides: wholly below the edge. */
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
    start: 0.09 * deviceWidth, // on phones "left" would lose against the library's "start"
    width: 0.82 * deviceWidth,
  },
  tabBarBackground: { backgroundColor: colors.tabBar },
  tabBarItem: { height: tabBarHeight },
  snowBorder: { bottom: -scaleSize(30), left: scaleSize(9), position: 'absolute', width: scaleSize(354) },
})
