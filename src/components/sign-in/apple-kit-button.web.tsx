import { Pressable, StyleSheet } from 'react-native'
import type * as native from './apple-kit-button'

export const AppleKitButton: typeof native.AppleKitButton = ({ onPress, label }) => (
  <Pressable role="button" aria-label={label} style={StyleSheet.absoluteFill} onPress={onPress} />
)
