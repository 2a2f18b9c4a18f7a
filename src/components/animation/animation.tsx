import LottieView from 'lottie-react-native'
import { useImperativeHandle, useRef } from 'react'
import { type AnimationProps, speedOf } from './animation-props'

export type { AnimationHandle, AnimationProps } from './animation-props'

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
      speed={speedOf({ source: props.source, speed, duration })}
      onAnimationFinish={(isCancelled) => {
        if (!isCancelled) onFinish?.()
      }}
      enableMergePathsAndroidForKitKatAndAbove
    />
  )
}
