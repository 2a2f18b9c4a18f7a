import { StyleSheet } from 'react-native'
import { deviceWidth } from '@/resources/theme'

export const totemPictureSize = deviceWidth / 1.4

/** The picture of a totem ignores touches, because it overlaps the elements around it. */
export const { place: totemPictureStyle } = StyleSheet.create({ place: { pointerEvents: 'none' } })
