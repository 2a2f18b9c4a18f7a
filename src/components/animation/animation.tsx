import LottieView from 'lottie-react-native'
import { useImperativeHandle, useRef } from 'react'
import { type AnimationProps, getAnimationSpeed } from './animation-props'

export type { AnimationMethods, AnimationProps } from './animation-props'

export const Animation = ({ ref, loop = false, onFinish, speed, duration, ...props }: AnimationProps) => {
  const player = useRef<LottieView>(null)
  useImperativeHandle(ref, () => ({
    play: () => player.current?.play(),
    reset: () => player.current?.reset(),
  }))

  return (
    <LottieView
      {...props}
      ref={player}
      loop={loop}
      speed={getAnimationSpeed({ source: props.source, speed, duration })}
      onAnimationFinish={(isCancelled) => {
        if (!isCancelled) onFinish?.()
      }}
      enableMergePathsAndroidForKitKatAndAbove
    />
  )
}
