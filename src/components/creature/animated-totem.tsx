import { useFocusEffect } from '@react-navigation/native'
import { memo, useCallback, useEffect, useRef } from 'react'
import { StyleSheet } from 'react-native'
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated'
import { RetryingImage } from '@/components/photo/retrying-image'
import { useIsScreenFocused } from '@/hooks'
import { useReducedMotion } from '@/platform/screen/reduced-motion'
import { scaleSize } from '@/resources/theme'
import type { HappyJump } from './use-happy-jumps'

const BLINK_INTERVAL = 4300 // in ms, the time from one blink of the totem to the next

/** Returns an animation that keeps the totem's eyes shut for `duration` ms. */
const shut = (duration: number) =>
  withSequence(withTiming(1, { duration: 50 }), withDelay(duration, withTiming(0, { duration: 80 })))

/** Lets the totem blink regularly. The returned shared value is 1 while the eyes are shut, otherwise 0. */
const useBlinking = () => {
  const shutEyes = useSharedValue(0)
  useFocusEffect(
    useCallback(() => {
      const blinks = setInterval(() => {
        if (shutEyes.value === 0) shutEyes.value = shut(90)
      }, BLINK_INTERVAL)
      return () => clearInterval(blinks)
    }, [shutEyes]),
  )
  return shutEyes
}

interface CreatureProps {
  image?: string
  /** The URL of the same picture, but with shut eyes. */
  happyImage?: string
  cheer: HappyJump
  /** Whether the breathing animation is paused. */
  isPaused?: boolean
}

const spring = { damping: 9, stiffness: 190, mass: 0.7 }

/** The user's totem, animated: it breathes, blinks, and jumps when it is happy. */
export const AnimatedTotem = memo(({ image, happyImage, cheer, isPaused = false }: CreatureProps) => {
  const isCalm = useReducedMotion()
  const isStill = !useIsScreenFocused() || isPaused
  const joy = useSharedValue(0) // the state of a jump: below 0 the totem crouches, above 0 it is in the air
  const shutEyes = useBlinking()

  useEffect(() => {
    if (cheer.count === 0) return
    shutEyes.value = shut(900)
    joy.value = withSequence(
      withTiming(-1, { duration: 90 }),
      withTiming(1, { duration: 190, easing: Easing.out(Easing.quad) }),
      withSpring(0, spring),
    )
  }, [cheer, joy, shutEyes])

  // Plays a short animation when the user changes the totem's look.
  const lastImage = useRef(image)
  useEffect(() => {
    const isDressed = image && lastImage.current && image !== lastImage.current
    lastImage.current = image
    if (isDressed) joy.value = withSequence(withTiming(-1.4, { duration: 110 }), withSpring(0, spring))
  }, [image, joy])

  const jump = useAnimatedStyle(() => ({
    transform: [
      { translateY: -scaleSize(26) * Math.max(0, joy.value) },
      { rotate: `${7 * cheer.lean * joy.value}deg` },
      { scaleX: 1 - 0.05 * joy.value },
      { scaleY: 1 + 0.07 * joy.value },
    ],
  }))

  const eyes = useAnimatedStyle(() => ({ opacity: shutEyes.value }))

  return (
    <Animated.View style={[styles.creature, jump]}>
      <Animated.View
        style={[styles.creature, !isCalm && { ...breathing, animationPlayState: isStill ? 'paused' : 'running' }]}
      >
        {image && <RetryingImage source={image} contentFit="contain" style={styles.picture} />}
        {happyImage && (
          <Animated.View aria-hidden style={[StyleSheet.absoluteFill, eyes]}>
            <RetryingImage source={happyImage} contentFit="contain" style={styles.picture} />
          </Animated.View>
        )}
      </Animated.View>
    </Animated.View>
  )
})

const breathing = {
  animationName: {
    from: { transform: [{ scaleX: 1 }, { scaleY: 1 }] },
    to: { transform: [{ scaleX: 1.008 }, { scaleY: 1.025 }] },
  },
  animationDuration: 1600,
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const

const styles = StyleSheet.create({
  creature: { ...StyleSheet.absoluteFill, transformOrigin: 'bottom' },
  picture: { flex: 1 },
})
