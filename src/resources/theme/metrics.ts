import { Dimensions, Platform } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'
import { platformName } from '@/platform/device/platform-name'
import { getApplicationSize } from '@/platform/screen/application-area'

const DESIGN_WIDTH = 375
const DESIGN_HEIGHT = 812
const TOP_INSET_WITHOUT_NOTCH = 24

// Read once: in a window of another width the application starts anew.
const appWindow = getApplicationSize()

export const deviceWidth = appWindow.width
export const deviceHeight = appWindow.height
/** With the system's bars, which an Android window leaves out. In the browser the page is the whole screen. */
export const screenHeight = Platform.OS === 'web' ? deviceHeight : Dimensions.get('screen').height

export const topInset = initialWindowMetrics?.insets.top ?? 0
export const bottomInset = initialWindowMetrics?.insets.bottom ?? 0
export const hasNotch = topInset > TOP_INSET_WITHOUT_NOTCH
export const isIphoneX = hasNotch && platformName() === 'ios'
/** How much of the lower edge Android's own buttons cover. An iPhone's home indicator leaves what it lies over usable. */
export const systemButtonsHeight = platformName() === 'ios' ? 0 : bottomInset

/** Whole points, so that edges stay sharp and picture addresses that hold a size stay few. Animations may call it, too. */
export const scaleSize = (size: number) => {
  'worklet'
  return Math.round((size * deviceWidth) / DESIGN_WIDTH)
}
export const scaleSizeByHeight = (size: number) => {
  'worklet'
  return Math.round((size * deviceHeight) / DESIGN_HEIGHT)
}

export const hitSlop = { top: 10, right: 10, bottom: 10, left: 10 }
/** For the small buttons at a header's left edge: reaches the edge of the screen. */
export const hitSlopLeft16 = { ...hitSlop, left: 16 }

/** Buttons as wide as the screen, with room for the home indicator. */
export const bottomButtonHeight = 56 + bottomInset

/** Design sizes; their readers scale them. */
export const avatarSizeNew = 54
export const profileAvatarWidth = 136
