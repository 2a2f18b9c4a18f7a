import { StyleSheet, type ViewStyle } from 'react-native'
import type * as native from './out-of-sight'

/** Keeps its size and where it was scrolled to. A browser would draw it again with each frame of what covers it. */
export const { outOfSight }: typeof native = StyleSheet.create({
  outOfSight: { contentVisibility: 'hidden' } as ViewStyle,
})
