import type { TextStyle, ViewStyle } from 'react-native'
import { tabBarBottomOffset, tabBarBottomOffsetWithInset } from '@/navigation/screen-options/tab-bar-styles'
import { platformName } from '@/platform/device/platform-name'
import { brandFontFamilySemibold, deviceHeight, scaleSize, screenHeight, topInset } from '@/resources/theme'

// Where things stand on a card, and on what lies over one in the same way.

const isIos = platformName() === 'ios'

/** Each card fills the screen; on Android also what lies beneath the system's bars. */
export const CARD_HEIGHT = isIos ? deviceHeight : screenHeight

export const cardContentTop = isIos ? scaleSize(20) + topInset : Math.max(scaleSize(40), topInset + scaleSize(8))
/** The room of the tab bar. */
export const cardContentBottom = isIos ? tabBarBottomOffset : tabBarBottomOffsetWithInset

export const cardButtonSize = scaleSize(60)

const buttonsRight = scaleSize(16)

export const cardButtonsPosition: ViewStyle = {
  bottom: cardContentBottom + scaleSize(5),
  position: 'absolute',
  right: buttonsRight,
}

export const levelIconSize = scaleSize(24)
/** Below the button at the upper right corner. */
export const positionBelowLevelButton = cardContentTop + levelIconSize + scaleSize(16)

/** Ends before the buttons, however long a name is. */
export const cardTitlePosition: ViewStyle = {
  bottom: cardContentBottom + scaleSize(35),
  left: scaleSize(21),
  position: 'absolute',
  right: buttonsRight + cardButtonSize + scaleSize(12),
}

export const cardTitleStyle: TextStyle = {
  fontFamily: brandFontFamilySemibold,
  fontSize: scaleSize(24),
  lineHeight: scaleSize(29),
}
