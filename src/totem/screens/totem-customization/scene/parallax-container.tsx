import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import Animated from 'react-native-reanimated'
import { useIsScreenFocused } from '@/hooks'
import { useReducedMotion } from '@/platform/screen/reduced-motion'
import { scaleSize } from '@/resources/theme'

/** A layer in front of the totem that slowly moves back and forth. */
export const ParallaxContainer = ({ isPaused, children }: { isPaused: boolean; children: ReactNode }) => {
  const isStill = !useIsScreenFocused() || isPaused
  const motion = { ...drifting, animationPlayState: isStill ? 'paused' : 'running' } as const
  return <Animated.View style={[styles.layer, !useReducedMotion() && motion]}>{children}</Animated.View>
}

const drifting = {
  animationName: {
    from: { transform: [{ translateX: -scaleSize(3) }, { translateY: -scaleSize(4) }] },
    to: { transform: [{ translateX: scaleSize(3) }, { translateY: scaleSize(4) }] },
  },
  animationDuration: 2900,
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none', zIndex: 1 } })
