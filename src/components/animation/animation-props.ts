import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { AnimationDocument } from '@/resources/animations'

export interface AnimationMethods {
  /** Starts the animation. */
  play: () => void
  /** Stops the animation, and shows its first frame. */
  reset: () => void
}

export interface AnimationProps {
  source: AnimationDocument
  autoPlay?: boolean
  loop?: boolean
  speed?: number
  /** In ms. The duration of one run. If it is set, `speed` is ignored. */
  duration?: number
  /** Called when the animation has reached its end. Not called if the animation is cancelled. */
  onFinish?: () => void
  resizeMode?: 'contain' | 'cover'
  style?: StyleProp<ViewStyle>
  ref?: Ref<AnimationMethods>
}

export const getAnimationSpeed = ({
  source,
  speed = 1,
  duration,
}: Pick<AnimationProps, 'source' | 'speed' | 'duration'>) =>
  duration ? (((source.op - source.ip) / source.fr) * 1000) / duration : speed
