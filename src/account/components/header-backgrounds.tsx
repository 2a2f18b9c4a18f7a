import { StyleSheet, View } from 'react-native'
import { VerticalGradient } from '@/platform/views/vertical-gradient'
import { colors, palette, screenColors } from '@/resources/theme'

/** A background for a transparent header or the status bar. Content that scrolls behind this background fades out. */
export const FadingHeaderBackground = () => (
  <VerticalGradient colors={ground} locations={[0.6, 1]} style={styles.fade} />
)

/** A white header background. Content that scrolls up fades out below the header. */
export const WhiteHeaderBackground = () => (
  <View style={styles.white}>
    <VerticalGradient colors={whiteGround} style={styles.below} />
  </View>
)

const ground = [colors.brandGround, screenColors.electricViolet0] as const
const whiteGround = [palette.white, `${palette.white}00`] as const

const styles = StyleSheet.create({
  fade: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  white: { backgroundColor: palette.white, flex: 1, pointerEvents: 'none' },
  below: { height: 12, left: 0, position: 'absolute', right: 0, top: '100%' },
})
