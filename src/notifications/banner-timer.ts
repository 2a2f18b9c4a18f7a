import { config } from '@/core/configuration'
import type { ShownNotification } from './local-notification'

/** Far enough above its place to be out of sight, also with several lines. */
export const HIDDEN_BANNER_OFFSET = -200
export const BANNER_SLIDE_DURATION = 350
/** How far up a finger has to take the banner to send it away. */
const SWIPE = 20

interface BannerPlace {
  /** From where the banner belongs; negative above it. */
  getOffset: () => number
  slideTo: (offset: number) => void
  onGone: () => void
}

/** One notice's time on the screen: it ends by itself, and begins anew when a finger lets go of the banner. */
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
    if (isLeaving) return // what it waited for has come too late
    slideTo(0)
    plan(hide, config.config.notifications['display-time'])
  }

  return {
    show,
    hide,
    hold,
    /** Who moves the banner has read it: one that waits may take its place. */
    letNextFollow: () => setTimeout(notification.hide, BANNER_SLIDE_DURATION),
    letGo: () => (isLeaving || getOffset() < -SWIPE ? hide() : show()),
  }
}
