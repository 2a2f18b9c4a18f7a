import lottie, { type AnimationItem } from 'lottie-web'
import { queueViewEvent } from '../drawing/events'
import type { NativeView, ViewRenderer } from '../drawing/native-view'
import { toLoadableUrl } from '../modules/files'

const players = new WeakMap<NativeView, AnimationItem>()

export const lottieView: ViewRenderer = {
  draw: (family, props, before) => {
    const { sourceJson, sourceURL, loop, autoPlay, speed = 1 } = props
    if ((!sourceJson && !sourceURL) || (before.sourceJson === sourceJson && before.sourceURL === sourceURL)) return ''
    players.get(family)?.destroy()
    const player = lottie.loadAnimation({
      container: family.element,
      renderer: 'svg',
      loop: !!loop,
      autoplay: !!autoPlay,
      ...(sourceJson ? { animationData: JSON.parse(sourceJson) } : { path: toLoadableUrl(sourceURL) }),
    })
    player.setSpeed(speed)
    player.addEventListener('complete', () => queueViewEvent(family, 'topAnimationFinish', { isCancelled: false }))
    players.set(family, player)
    return ''
  },
  drawInside: () => {},
  commands: {
    play: (family) => players.get(family)?.goToAndPlay(0),
    reset: (family) => players.get(family)?.goToAndStop(0),
    pause: (family) => players.get(family)?.pause(),
    resume: (family) => players.get(family)?.play(),
  },
}
