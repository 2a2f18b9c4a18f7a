import { StyleSheet } from 'react-native'
import { Fading } from '@/platform/views/fading'
import { colors, screenColors } from '@/resources/theme'

/** Lets what scrolls beneath a header fade out, so that the way back can be seen. */
export const HeaderFade = () => <Fading colors={ground} locations={[0.6, 1]} style={styles.fade} />

const ground = [colors.brandGround, screenColors.electricViolet0] as const

const styles = StyleSheet.create({ fade: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } })
