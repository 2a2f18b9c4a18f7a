import { config } from '@/core/configuration'
import type { ShownNotification } from './local-notification'

/** In points. The position of the hidden banner, far enough above the screen for several lines of text. */
export const HIDDEN_BANNER_OFFSET = -200
export const BANNER_SLIDE_DURATION = 350
/** In points. How far the user has to drag the banner up to close it. */
const SWIPE = 20

interface BannerPlace {
  /** In points. The distance of the banner from its visible position. Negative above this position. */
  getOffset: () => number
  slideTo: (offset: number) => void
  onGone: () => void
}

/** Controls how long a notice is visible. When the user drags the banner and lets go, the time starts again. */
export const createBannerTimer = (notification: ShownNotification, { getOffset, slideTo, onGone }: BannerPlace) => {
  let timer: ReturnType<typeof setTimeout> | undefined
  let isLeaving = false

  const hold = () => clearTimeout(timer)
  const plan = (next: () => void, time: number) => {
    hold()
    timer = setTimeout(next, time)
  }
  const leave = () => {
    notification.hide()
    onGone()
  }
  const hide = () => {
    isLeaving = true
    slideTo(HIDDEN_BANNER_OFFSET)
    plan(leave, BANNER_SLIDE_DURATION)
  }
  const show = () => {
    if (isLeaving) return // the notice's content was ready only after the banner had begun to close
    slideTo(0)
    plan(hide, config.config.notifications['display-time'])
  }

  return {
    show,
    hide,
    hold,
    /**
     * Call this when the user drags the banner. The next notice may then replace this one, because the user has read
     * it.
     */
    letNextFollow: () => setTimeout(notification.hide, BANNER_SLIDE_DURATION),
    letGo: () => (isLeaving || getOffset() < -SWIPE ? hide() : show()),
  }
}
