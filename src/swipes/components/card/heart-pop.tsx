import { Image, StyleSheet } from 'react-native'
import Animated from 'react-native-reanimated'
import { images } from '@/resources/images'
import { colors, deviceHeight } from '@/resources/theme'

/** Answers a double tap. Each further one needs a view of its own: `key={taps}`. */
export const HeartPop = () => (
  <Animated.View style={[styles.place, pop]}>
    <Image source={images.whiteHeart} style={styles.heart} />
  </Animated.View>
)

const pop = {
  animationName: {
    from: { opacity: 0, transform: [{ scale: 1 }] },
    '20%': { opacity: 1, transform: [{ scale: 1 }] },
    '40%': { opacity: 1, transform: [{ scale: 1.07 }] },
    '60%': { opacity: 1, transform: [{ scale: 1 }] },
    '80%': { opacity: 1, transform: [{ scale: 1 }] },
    to: { opacity: 0, transform: [{ scale: 1 }] },
  },
  animationDuration: 500,
  animationFillMode: 'forwards',
} as const

const SIZE = 150

const styles = StyleSheet.create({
  place: {
    alignSelf: 'center',
    pointerEvents: 'none',
    position: 'absolute',
    top: deviceHeight / 2 - SIZE / 2,
  },
  heart: {
    height: SIZE,
    shadowColor: colors.text,
    shadowOffset: { height: 2, width: 0 },
    shadowOpacity: 0.3,
    shadowRadius: 12,
    width: SIZE,
  },
})
