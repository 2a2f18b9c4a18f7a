import { StyleSheet } from 'react-native'
import { deviceWidth } from '@/resources/theme'

export const totemPictureSize = deviceWidth / 1.4

/** The picture reaches over its neighbours. */
export const { place: totemPictureStyle } = StyleSheet.create({ place: { pointerEvents: 'none' } })
