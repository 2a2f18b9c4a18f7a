import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import Animated, { css } from 'react-native-reanimated'
import { useReducedMotion } from '@/platform/screen/reduced-motion'

interface RefusalProps {
  isRefused: boolean
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Shakes its content if the user can't afford something. With reduced motion, the content only fades for a moment. */
export const TooExpensiveAnimation = ({ isRefused, style, children }: RefusalProps) => {
  const isCalm = useReducedMotion()
  return <Animated.View style={[style, isRefused && (isCalm ? motions.pale : motions.shake)]}>{children}</Animated.View>
}

const at = (translateX: number) => ({ transform: [{ translateX }] })

const motions = css.create({
  shake: {
    animationDuration: 450,
    animationName: { '0%': at(0), '20%': at(-9), '40%': at(8), '60%': at(-6), '80%': at(4), '100%': at(0) },
    animationTimingFunction: 'ease-in-out',
  },
  pale: {
    animationDuration: 450,
    animationName: { '0%': { opacity: 1 }, '50%': { opacity: 0.4 }, '100%': { opacity: 1 } },
    animationTimingFunction: 'ease-in-out',
  },
})
