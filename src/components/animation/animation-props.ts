import type { Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { AnimationDocument } from '@/resources/animations'

export interface AnimationMethods {
  /** Plays from the first frame. */
  play: () => void
  /** Stops at the first frame. */
  reset: () => void
}

export interface AnimationProps {
  source: AnimationDocument
  autoPlay?: boolean
  loop?: boolean
  speed?: number
  /** Stretches one run to this many milliseconds. */
  duration?: number
  /** Called when a run has reached its end, not when it was broken off. */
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
