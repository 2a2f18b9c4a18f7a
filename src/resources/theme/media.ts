import type { ImageStyle, TextStyle } from 'react-native'
import { platformName } from '@/platform/device/platform-name'
import { deviceHeight, deviceWidth } from './metrics'
import { type ScreenClass, screenClassOf } from './screen-class'

const onlyWhen =
  (applies: boolean) =>
  <const Style extends TextStyle | ImageStyle>(style: Style): Partial<Style> =>
    applies ? style : {}

const screenClass = screenClassOf({ width: deviceWidth, height: deviceHeight })
const onScreen = (wanted: ScreenClass) => onlyWhen(screenClass === wanted)

/** Parts of a style for one kind of phone: `{ fontSize: 24, ...iphone5media({ fontSize: 18 }) }`. */
export const androidMedia = onlyWhen(platformName() === 'android')
export const iphone5media = onScreen('small')
export const iphone6media = onScreen('medium')
export const iphonePlusMedia = onScreen('large')
export const iphoneXmedia = onScreen('tall')
