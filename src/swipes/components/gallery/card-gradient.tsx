import { StyleSheet } from 'react-native'
import { VerticalGradient } from '@/platform/views/vertical-gradient'

const SHADE = [
  'rgba(0, 0, 0, 0.23)',
  'rgba(255, 255, 255, 0)',
  'rgba(0, 0, 0, 0.0001)',
  'rgba(0, 0, 0, 0.03)',
  'rgba(0, 0, 0, 0.5)',
  'rgba(0, 0, 0, 0.82)',
] as const

/** A gradient that keeps texts readable on any photo. */
export const CardGradient = () => <VerticalGradient colors={SHADE} style={styles.shade} />

const styles = StyleSheet.create({ shade: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } })
