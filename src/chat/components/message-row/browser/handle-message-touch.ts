import { MAX_SWIPE_DISTANCE, REPLY_SWIPE_DISTANCE } from '@/chat/components/messages/sizes'
import { suppressClick } from '@/platform/touch/suppress-click'
import type { MessageGestures } from '../use-message-gesture'

/** In points. If the finger moves less than this, the touch can be a tap. */
const STILL = 10
/** In points. If the finger first moves further than this up, down or to the right, the touch is ignored. */
const SCROLL = 15
/** In ms. A longer touch doesn't count as a tap. */
const LONGEST_TAP = 500

type Gestures = Pick<MessageGestures, 'onReply' | 'onHold' | 'holdTime' | 'onTap' | 'isDimmed'>

/** Handles taps, long presses and swipes in browsers. Call this when a finger or the mouse presses the message. */
export const handleMessageTouch = (view: HTMLElement, first: PointerEvent, gestures: Gestures) => {
  if (!first.isPrimary || first.button !== 0) return
  first.stopPropagation() // otherwise the list would move, too
  const { onReply, onHold, holdTime, onTap, isDimmed } = gestures
  const end = new AbortController()
  let offset: number | undefined
  const distance = ({ clientX, clientY }: PointerEvent) => ({ x: clientX - first.clientX, y: clientY - first.clientY })

  if (isDimmed) view.style.opacity = '0.7'
  const hold = () => {
    end.abort()
    if (!onHold) return
    suppressClick()
    onHold()
  }
  const holding = setTimeout(hold, holdTime)

  end.signal.addEventListener('abort', () => {
    clearTimeout(holding)
    view.style.opacity = ''
    view.style.translate = ''
    if (offset)
      view.animate([{ translate: `${offset}px` }, { translate: '0px' }], { duration: 300, easing: 'ease-out' })
  })

  const move = (event: PointerEvent) => {
    const { x, y } = distance(event)
    if (offset === undefined) {
      if (Math.abs(y) > SCROLL || x > SCROLL) return end.abort()
      if (x > -STILL) return
      clearTimeout(holding)
      suppressClick()
    }
    offset = Math.max(MAX_SWIPE_DISTANCE, Math.min(0, x))
    view.style.translate = `${offset}px`
  }
  const lift = (event: PointerEvent) => {
    const { x, y } = distance(event)
    const time = event.timeStamp - first.timeStamp
    // If the browser is busy, the timer can be late, so this calls `hold` for a long press.
    if (offset === undefined && time >= holdTime) return hold()
    end.abort()
    if (offset !== undefined) {
      if (x < REPLY_SWIPE_DISTANCE) onReply()
    } else if (Math.hypot(x, y) < STILL && time < LONGEST_TAP) onTap?.()
  }
  const { signal } = end
  window.addEventListener('pointermove', move, { signal })
  window.addEventListener('pointerup', lift, { signal })
  window.addEventListener('pointercancel', () => end.abort(), { signal })
}
