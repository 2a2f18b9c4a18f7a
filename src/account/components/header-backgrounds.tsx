import { StyleSheet, View } from 'react-native'
import { VerticalGradient } from '@/platform/views/vertical-gradient'
import { colors, palette, screenColors } from '@/resources/theme'

/** Lets what scrolls beneath a header fade out, so that the way back can be seen. */
export const FadingHeaderBackground = () => (
  <VerticalGradient colors={ground} locations={[0.6, 1]} style={styles.fade} />
)

/** The same for white pages, which begin below their header. */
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
