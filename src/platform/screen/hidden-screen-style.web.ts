import { StyleSheet, type ViewStyle } from 'react-native'
import type * as native from './hidden-screen-style'

/**
 * Hides a screen or tab, but keeps its size and scroll position. Without this style, browsers would draw the hidden
 * content in each frame.
 */
export const { hiddenScreenStyle }: typeof native = StyleSheet.create({
  hiddenScreenStyle: { contentVisibility: 'hidden' } as ViewStyle,
})
