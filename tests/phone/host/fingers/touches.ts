import { sendTouchEvent } from '../drawing/events'
import { findClosestView, type NativeView } from '../drawing/native-view'

interface Touch {
  identifier: number
  target: number
  family: NativeView
  pageX: number
  pageY: number
  locationX: number
  locationY: number
  timestamp: number
  force: number
}

const touches = new Map<number, Touch>()

const touchOf = (event: PointerEvent, family: NativeView): Touch => {
  const { left, top } = family.element.getBoundingClientRect()
  const { clientX: pageX, clientY: pageY, timeStamp: timestamp } = event
  const place = { pageX, pageY, locationX: pageX - left, locationY: pageY - top }
  return { identifier: event.pointerId % 20, target: family.tag, family, timestamp, force: 1, ...place }
}

const plain = ({ family: _, ...touch }: Touch) => touch

const send = (name: string, touch: Touch) => {
  const changedTouches = [plain(touch)]
  const all = [...touches.values()].map(plain)
  sendTouchEvent(touch.family, name, { ...plain(touch), touches: all, targetTouches: all, changedTouches })
}

const end = (name: string) => (event: PointerEvent) => {
  const start = touches.get(event.pointerId)
  if (!start) return
  touches.delete(event.pointerId)
  send(name, touchOf(event, start.family))
}

/** Cancels all touches in React. Call this when a touch becomes a gesture or starts scrolling. */
export const cancelTouches = () => {
  for (const [id, touch] of touches) {
    touches.delete(id)
    send('topTouchCancel', touch)
  }
}

/** Sends touches to React. The mouse counts as a finger. */
export const listenToTouches = () => {
  // On phones, a press outside of a text field doesn't take the focus from the field.
  window.addEventListener('mousedown', (event) => {
    if (!(event.target as Element).closest('input, textarea, video, iframe')) event.preventDefault()
  })
  window.addEventListener('pointerdown', (event) => {
    const family = findClosestView(event.target)
    if (!family || event.button > 0) return
    const touch = touchOf(event, family)
    touches.set(event.pointerId, touch)
    send('topTouchStart', touch)
  })
  window.addEventListener('pointermove', (event) => {
    const start = touches.get(event.pointerId)
    if (!start) return
    const touch = touchOf(event, start.family)
    touches.set(event.pointerId, touch)
    send('topTouchMove', touch)
  })
  window.addEventListener('pointerup', end('topTouchEnd'))
  window.addEventListener('pointercancel', end('topTouchCancel'))
}
