import { StyleSheet } from 'react-native'
import { VerticalGradient } from '@/platform/views/vertical-gradient'
import { palette, scaleSize } from '@/resources/theme'

/** A gradient below a header, in which the scrolled content fades out. */
export const ContactsHeaderGradient = () => <VerticalGradient colors={colors} style={styles.fade} />

const colors = [palette.athensGray, `${palette.athensGray}00`] as const

const HEIGHT = scaleSize(14)

const styles = StyleSheet.create({
  // `bottom` moves the gradient below the header. With `top: '100%'`, phones would ignore the header's padding.
  fade: { bottom: -HEIGHT, height: HEIGHT, left: 0, pointerEvents: 'none', position: 'absolute', right: 0 },
})
