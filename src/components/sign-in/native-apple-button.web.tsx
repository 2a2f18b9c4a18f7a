import { Pressable, StyleSheet } from 'react-native'
import { colors } from '@/resources/theme'
import type * as native from './native-apple-button'

export const NativeAppleButton: typeof native.NativeAppleButton = ({ onPress, label }) => (
  <Pressable role="button" aria-label={label} style={styles.button} onPress={onPress} />
)

const styles = StyleSheet.create({
  /** This transparent button is in front of the visible part, so that the browser's focus outline is visible. */
  button: { ...StyleSheet.absoluteFill, outlineColor: colors.onColor, outlineOffset: -4, zIndex: 1 },
})
