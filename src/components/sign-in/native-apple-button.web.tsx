import { Pressable, StyleSheet } from 'react-native'
import { colors } from '@/resources/theme'
import type * as native from './native-apple-button'

export const NativeAppleButton: typeof native.NativeAppleButton = ({ onPress, label }) => (
  <Pressable role="button" aria-label={label} style={styles.button} onPress={onPress} />
)

const styles = StyleSheet.create({
  /** Above the drawing, so that the browser's mark of the focus can be seen. */
  button: { ...StyleSheet.absoluteFill, outlineColor: colors.onColor, outlineOffset: -4, zIndex: 1 },
})
