import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { css } from 'react-native-reanimated'
import { Animation } from '@/components/animation/animation'
import { useReducedMotion } from '@/platform/screen/reduced-motion'
import { animations } from '@/resources/animations'

/** A confetti animation that plays once. Shows nothing if the user prefers reduced motion. */
export const Confetti = () => {
  const [isOver, setIsOver] = useState(useReducedMotion())
  if (isOver) return null

  return (
    <View aria-hidden style={styles.overScreen}>
      <Animation
        source={animations.confettiAnimation}
        autoPlay
        resizeMode="cover"
        style={styles.animation}
        onFinish={() => setIsOver(true)}
      />
    </View>
  )
}

/**
 * Makes its content jump into view when `hasCome` becomes true. If the user prefers reduced motion, the content is
 * visible from the start.
 */
export const JumpInAnimation = ({ hasCome, children }: { hasCome: boolean; children: ReactNode }) => {
  const isCalm = useReducedMotion()
  if (isCalm) return children

  return (
    <Animated.View style={hasCome ? motions.jump : styles.waiting}>
      <Animated.View style={motions.breath}>{children}</Animated.View>
    </Animated.View>
  )
}

const jump = {
  '0%': { opacity: 0, transform: [{ translateY: 60 }, { scale: 0.3 }, { rotate: '-14deg' }] },
  '55%': { opacity: 1, transform: [{ translateY: -16 }, { scale: 1.1 }, { rotate: '5deg' }] },
  '78%': { opacity: 1, transform: [{ translateY: 4 }, { scale: 0.96 }, { rotate: '-2deg' }] },
  '100%': { opacity: 1, transform: [{ translateY: 0 }, { scale: 1 }, { rotate: '0deg' }] },
}
const breath = {
  from: { transform: [{ translateY: 0 }] },
  to: { transform: [{ translateY: -8 }] },
}

const styles = StyleSheet.create({
  overScreen: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  animation: { flex: 1 },
  waiting: { opacity: 0 },
})

const motions = css.create({
  jump: {
    animationDuration: 900,
    animationFillMode: 'both',
    animationName: jump,
    animationTimingFunction: 'ease-out',
  },
  breath: {
    animationDirection: 'alternate',
    animationDuration: 1800,
    animationIterationCount: 'infinite',
    animationName: breath,
    animationTimingFunction: 'ease-in-out',
  },
})
