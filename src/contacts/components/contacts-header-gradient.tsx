import { StyleSheet } from 'react-native'
import { VerticalGradient } from '@/platform/views/vertical-gradient'
import { palette, scaleSize } from '@/resources/theme'

/** Hangs below a header: what scrolls goes out beneath it softly. */
export const ContactsHeaderGradient = () => <VerticalGradient colors={colors} style={styles.fade} />

const colors = [palette.athensGray, `${palette.athensGray}00`] as const

const HEIGHT = scaleSize(14)

const styles = StyleSheet.create({
  // Phones would take "top: '100%'" of the header without its padding.
  fade: { bottom: -HEIGHT, height: HEIGHT, left: 0, pointerEvents: 'none', position: 'absolute', right: 0 },
})
