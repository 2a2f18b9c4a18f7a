import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import { bottomGradientColors } from '@/resources/theme'

/** Darkens the lower half of a photo, so that white text is readable on it. */
export const PhotoShade = () => <LinearGradient colors={bottomGradientColors} style={styles.shade} />

const styles = StyleSheet.create({
  shade: { bottom: 0, height: '50%', left: 0, pointerEvents: 'none', position: 'absolute', right: 0 },
})
