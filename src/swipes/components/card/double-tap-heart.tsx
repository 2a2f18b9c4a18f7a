import { useEffect, useState } from 'react'
import { Animated, Easing, Image, Platform, StyleSheet } from 'react-native'
import { images } from '@/resources/images'
import { colors, deviceHeight } from '@/resources/theme'

const useNativeDriver = Platform.OS !== 'web'

/** A heart that appears after a double tap. Use a new `key` for each double tap, to start the animation again. */
export const DoubleTapHeart = () => {
  const [time] = useState(() => new Animated.Value(0))

  useEffect(() => {
    Animated.timing(time, { toValue: 1, duration: 500, easing: Easing.linear, useNativeDriver }).start()
  }, [time])

  return (
    <Animated.View
      style={[styles.place, { opacity: time.interpolate(fading), transform: [{ scale: time.interpolate(beat) }] }]}
    >
      <Image source={images.whiteHeart} style={styles.heart} />
    </Animated.View>
  )
}

const fading = { inputRange: [0, 0.2, 0.8, 1], outputRange: [0, 1, 1, 0] }
const beat = { inputRange: [0, 0.2, 0.4, 0.6, 1], outputRange: [1, 1, 1.07, 1, 1] }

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
