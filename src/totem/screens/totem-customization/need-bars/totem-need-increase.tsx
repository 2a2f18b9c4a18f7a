import { StyleSheet } from 'react-native'
import Animated from 'react-native-reanimated'
import { Text } from '@/components/text/text'
import { brandFontFamilyBold, colors, scaleSize } from '@/resources/theme'
import { TREAT_FLIGHT_TIME } from '../layout'

/**
 * Shows how much a need bar has risen, such as "+20%". Use a new `key` for each change, to start the animation again.
 */
export const TotemNeedIncrease = ({ percent }: { percent: number }) => (
  <Animated.View style={[styles.place, rising]}>
    <Text style={styles.text}>+{percent}%</Text>
  </Animated.View>
)

const rising = {
  animationName: {
    from: { opacity: 0, transform: [{ translateY: 6 }, { scale: 0.6 }] },
    '20%': { opacity: 1, transform: [{ translateY: 0 }, { scale: 1.15 }] },
    '35%': { opacity: 1, transform: [{ translateY: 0 }, { scale: 1 }] },
    '75%': { opacity: 1, transform: [{ translateY: 0 }, { scale: 1 }] },
    to: { opacity: 0, transform: [{ translateY: -10 }, { scale: 1 }] },
  },
  animationDelay: TREAT_FLIGHT_TIME,
  animationDuration: 1800,
  animationFillMode: 'both',
} as const

const styles = StyleSheet.create({
  place: {
    bottom: 0,
    justifyContent: 'center',
    pointerEvents: 'none',
    position: 'absolute',
    right: scaleSize(12),
    top: 0,
  },
  text: { color: colors.text, fontFamily: brandFontFamilyBold, fontSize: scaleSize(15) },
})
