import type { ImageStyle, TextStyle } from 'react-native'
import { platformName } from '@/platform/device/platform-name'
import { deviceHeight, deviceWidth } from './metrics'
import { getScreenSizeClass, type ScreenSizeClass } from './screen-size-class'

const onlyWhen =
  (applies: boolean) =>
  <const Style extends TextStyle | ImageStyle>(style: Style): Partial<Style> =>
    applies ? style : {}

const screenClass = getScreenSizeClass({ width: deviceWidth, height: deviceHeight })
const onScreen = (wanted: ScreenSizeClass) => onlyWhen(screenClass === wanted)

/**
 * These functions apply styles only on Android, or on all phones with a certain screen size:
 * `{ fontSize: 24, ...iphone5media({ fontSize: 18 }) }`.
 */
export const androidOnlyStyle = onlyWhen(platformName() === 'android')
export const iphone5media = onScreen('small')
export const iphone6media = onScreen('medium')
export const iphonePlusMedia = onScreen('large')
export const iphoneXmedia = onScreen('tall')
