import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import Animated from 'react-native-reanimated'
import { useReducedMotion } from '@/platform/screen/reduced-motion'

interface PopInProps {
  /** In ms. Use different delays to let several elements appear one after another. */
  delay: number
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** An element that appears with a short animation. If the user prefers reduced motion, there is no animation. */
export const PopInAnimation = ({ delay, style, children }: PopInProps) => (
  <Animated.View style={[style, !useReducedMotion() && { ...pop, animationDelay: delay }]}>{children}</Animated.View>
)

const pop = {
  animationName: {
    from: { opacity: 0, transform: [{ scale: 0.3 }] },
    '45%': { opacity: 1, transform: [{ scale: 1.15 }] },
    '72%': { opacity: 1, transform: [{ scale: 0.95 }] },
    to: { opacity: 1, transform: [{ scale: 1 }] },
  },
  animationDuration: 600,
  animationFillMode: 'both',
} as const
