import { StyleSheet, type ViewStyle } from 'react-native'
import type * as native from './hidden-screen-style'

/** Keeps its size and where it was scrolled to. A browser would draw it again with each frame of what covers it. */
export const { hiddenScreenStyle }: typeof native = StyleSheet.create({
  hiddenScreenStyle: { contentVisibility: 'hidden' } as ViewStyle,
})
