import { useEffect } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import Animated, {
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import { useIsScreenFocused } from '@/hooks'
import { images } from '@/resources/images'
import { colors, scaleSize } from '@/resources/theme'

/** Animated arrows that point to the buttons with which the user can unlock a totem. */
export const UnlockHintArrows = () => {
  const isCalm = useReducedMotion()
  // Stops the animation while another screen covers the profile.
  const isStill = !useIsScreenFocused() || isCalm
  const progress = useSharedValue(0)
  const moving = useAnimatedStyle(() => ({
    opacity: progress.value,
    transform: [{ translateY: 5 * progress.value }],
  }))

  useEffect(() => {
    progress.value = 0 // each repetition starts from this value
    progress.value = isStill ? 1 : withRepeat(withTiming(1, { duration: 1200 }), -1)
  }, [isStill, progress])

  return (
    <Animated.View aria-hidden style={[styles.row, moving]}>
      {['left', 'right'].map((side) => (
        <View key={side}>
          <Image source={images.backIcon} style={styles.chevron} />
          <Image source={images.backIcon} style={[styles.chevron, styles.lower]} />
        </View>
      ))}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: scaleSize(31) },
  chevron: {
    height: scaleSize(24),
    tintColor: colors.onColor,
    transform: [{ rotate: '-90deg' }],
    width: scaleSize(24),
  },
  lower: { marginTop: -scaleSize(10) },
})
