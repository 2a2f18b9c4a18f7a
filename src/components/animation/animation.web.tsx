import type { AnimationItem } from 'lottie-web'
import { useEffect, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import { importWithRetries } from '@/core/load-code'
import type * as native from './animation'
import { getAnimationSpeed } from './animation-props'

export type { AnimationMethods, AnimationProps } from './animation-props'

const loadPlayer = async () => (await importWithRetries(() => import('lottie-web/build/player/lottie_light'))).default

export const Animation: typeof native.Animation = ({
  source,
  autoPlay = false,
  loop = false,
  resizeMode = 'contain',
  speed,
  duration,
  onFinish,
  style,
  ref,
}) => {
  const canvas = useRef<HTMLDivElement>(null)
  const player = useRef<AnimationItem | null>(null)
  const isWanted = useRef(autoPlay)
  const finish = useRef(onFinish)
  finish.current = onFinish
  const pace = getAnimationSpeed({ source, speed, duration })

  useImperativeHandle(ref, () => ({
    play: () => {
      isWanted.current = true
      player.current?.goToAndPlay(0, true)
    },
    reset: () => {
      isWanted.current = false
      player.current?.goToAndStop(0, true)
    },
  }))

  useEffect(() => {
    let isGone = false
    loadPlayer().then((lottie) => {
      if (isGone || !canvas.current) return
      const item = lottie.loadAnimation({
        container: canvas.current,
        renderer: 'svg',
        loop,
        autoplay: isWanted.current,
        animationData: structuredClone(source), // copies the animation's data, because `lottie-web` changes it
        rendererSettings: { preserveAspectRatio: `xMidYMid ${resizeMode === 'cover' ? 'slice' : 'meet'}` },
      })
      item.setSpeed(pace)
      item.addEventListener('complete', () => finish.current?.())
      player.current = item
    })
    return () => {
      isGone = true
      player.current?.destroy()
      player.current = null
    }
  }, [source, loop, resizeMode, pace])

  return (
    <View style={style}>
      <div ref={canvas} aria-hidden style={{ width: '100%', height: '100%' }} />
    </View>
  )
}
