import type { TextStyle, ViewStyle } from 'react-native'
import { tabBarBottomOffset, tabBarBottomOffsetWithInset } from '@/navigation/screen-options/tab-bar-styles'
import { platformName } from '@/platform/device/platform-name'
import { brandFontFamilySemibold, deviceHeight, scaleSize, screenHeight, topInset } from '@/resources/theme'

// Sizes and positions for the cards of the feed. Some screens above the feed use the same layout.

const isIos = platformName() === 'ios'

/** The height of a card in the feed. On Android, cards also fill the area behind the system bars. */
export const CARD_HEIGHT = isIos ? deviceHeight : screenHeight

export const cardContentTop = isIos ? scaleSize(20) + topInset : Math.max(scaleSize(40), topInset + scaleSize(8))
/** The empty space at the bottom of each card, where the tab bar is. */
export const cardContentBottom = isIos ? tabBarBottomOffset : tabBarBottomOffsetWithInset

export const cardButtonSize = scaleSize(60)

const buttonsRight = scaleSize(16)

export const cardButtonsPosition: ViewStyle = {
  bottom: cardContentBottom + scaleSize(5),
  position: 'absolute',
  right: buttonsRight,
}

export const levelIconSize = scaleSize(24)
/** The distance from the top of a card to the free space below the level button. */
export const positionBelowLevelButton = cardContentTop + levelIconSize + scaleSize(16)

/** The position of the person's name on a card. The buttons at the right have their own space. */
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
