import { CardStyleInterpolators, type StackNavigationOptions } from '@react-navigation/stack'
import { StyleSheet } from 'react-native'
import type * as native from './card-motion'

const DURATION = 320

const transition = { animation: 'timing', config: { duration: DURATION } } as const

/**
 * The browser moves the card by itself, so it stays smooth while the next question is still being built.
 * The stack only keeps the old card beneath until then.
 */
const slideFrom = (side: '100%' | '-100%'): StackNavigationOptions => {
  const motion = {
    animationDuration: `${DURATION}ms`,
    animationKeyframes: { from: { transform: `translateX(${side})` }, to: { transform: 'translateX(0%)' } },
    animationTimingFunction: 'cubic-bezier(0.2, 0.8, 0.3, 1)',
  }
  const { card } = StyleSheet.create({ card: { flex: 1, ...motion } }) // keyframes work in registered styles only
  return {
    cardStyle: card,
    cardStyleInterpolator: CardStyleInterpolators.forNoAnimation,
    transitionSpec: { open: transition, close: transition },
  }
}

export const forwardTransition: typeof native.forwardTransition = slideFrom('100%')
export const backTransition: typeof native.backTransition = slideFrom('-100%')
