import { CardStyleInterpolators, type StackNavigationOptions } from '@react-navigation/stack'
import { StyleSheet } from 'react-native'
import type * as native from './card-motion'

const DURATION = 320

const transition = { animation: 'timing', config: { duration: DURATION } } as const

/** Returns a transition with a CSS animation, which stays smooth while the next question is rendered. */
const slideFrom = (side: '100%' | '-100%'): StackNavigationOptions => {
  const motion = {
    animationDuration: `${DURATION}ms`,
    animationKeyframes: { from: { transform: `translateX(${side})` }, to: { transform: 'translateX(0%)' } },
    animationTimingFunction: 'cubic-bezier(0.2, 0.8, 0.3, 1)',
  }
  // React Native for Web accepts keyframes only in `StyleSheet.create`.
  const { card } = StyleSheet.create({ card: { flex: 1, ...motion } })
  return {
    cardStyle: card,
    cardStyleInterpolator: CardStyleInterpolators.forNoAnimation,
    transitionSpec: { open: transition, close: transition },
  }
}

export const forwardTransition: typeof native.forwardTransition = slideFrom('100%')
export const backTransition: typeof native.backTransition = slideFrom('-100%')
