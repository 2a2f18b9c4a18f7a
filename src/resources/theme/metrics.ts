import { Dimensions, Platform } from 'react-native'
import { initialWindowMetrics } from 'react-native-safe-area-context'
import { platformName } from '@/platform/device/platform-name'
import { getApplicationSize } from '@/platform/screen/application-area'

const DESIGN_WIDTH = 375
const DESIGN_HEIGHT = 812
const TOP_INSET_WITHOUT_NOTCH = 24

// The application's size at launch. On phones, the application restarts if the window's width changes.
const appWindow = getApplicationSize()

export const deviceWidth = appWindow.width
export const deviceHeight = appWindow.height
/** The height of the phone's whole screen. On Android, `deviceHeight` may not include the system's bars. */
export const screenHeight = Platform.OS === 'web' ? deviceHeight : Dimensions.get('screen').height

export const topInset = initialWindowMetrics?.insets.top ?? 0
export const bottomInset = initialWindowMetrics?.insets.bottom ?? 0
export const hasNotch = topInset > TOP_INSET_WITHOUT_NOTCH
export const isIphoneX = hasNotch && platformName() === 'ios'
/** The height of Android's navigation buttons. 0 on iPhones. */
export const systemButtonsHeight = platformName() === 'ios' ? 0 : bottomInset

/**
 * Scales a size from the design, which is 375 points wide, to this phone's width. Returns whole points, so that edges
 * are sharp.
 */
export const scaleSize = (size: number) => {
  'worklet'
  return Math.round((size * deviceWidth) / DESIGN_WIDTH)
}
/** Scales a size from the design, which is 812 points high, to this phone's height. */
export const scaleSizeByHeight = (size: number) => {
  'worklet'
  return Math.round((size * deviceHeight) / DESIGN_HEIGHT)
}

export const hitSlop = { top: 10, right: 10, bottom: 10, left: 10 }
/** For small buttons. Touches beside the button also count, most of all at its left. */
export const hitSlopLeft16 = { ...hitSlop, left: 16 }

/** The height of a wide button at the bottom of the screen. It includes the space for the home indicator. */
export const bottomButtonHeight = 56 + bottomInset

/** Widths of round photos in the design. Scale them with `scaleSize`. */
export const avatarSizeNew = 54
export const profileAvatarWidth = 136
