import { queueViewEvent } from '../drawing/events'
import { findClosestView, type NativeView } from '../drawing/native-view'
import { isInForeground } from '../modules/app-state'
import { isIos } from '../system'
import { removeScrollPlaceholder } from './keep-scroll-positions'
import {
  getScrollDirection,
  getScrollEnd,
  scrollingViews,
  scrollSmoothly,
  sendScrollEvent,
  setOverscroll,
} from './scrolling'
import {
  getDecelerationRate,
  getStopPosition,
  limitScrollPosition,
  type ScrollAxis,
  type ScrollMotion,
  scrollAxes,
} from './stop-position'
import { cancelTouches } from './touches'

/** In points. If a finger moves this far, the view scrolls. */
const SLOP = 10
/** In points. If the user pulls a list down farther than this, the list is refreshed. */
const PULL = 80
let start: PointerEvent | undefined
let last: PointerEvent | undefined
let held: ScrollMotion | undefined
let rolling: ScrollMotion | undefined

/** Whether a finger is scrolling the view, or the view is slowing down after the finger was lifted. */
export const isScrolledByFinger = (family: NativeView) => held?.family === family || rolling?.family === family

/** Stops a view that moves on after a touch. Call this before the application itself scrolls the view. */
export const stopMomentum = (family: NativeView) => {
  if (rolling?.family === family) rolling = undefined
}

/** Ends scrolling by finger. Call this when the finger is lifted, or when a gesture has begun. */
export const endFingerScroll = () => {
  start = undefined
  held = undefined
}

/** Whether a finger can pull the content of a list that is too short to scroll. Only iPhones allow this. */
const givesWay = ({ props }: NativeView, axis: ScrollAxis) =>
  isIos &&
  props.bounces !== false &&
  (axis === scrollAxes.down ? props.alwaysBounceVertical : props.alwaysBounceHorizontal)

const find = (target: EventTarget | null, axis: ScrollAxis) => {
  for (let family = findClosestView(target); family; family = family.parent) {
    if (!family.name.endsWith('ScrollView') || family.props.scrollEnabled === false) continue
    if (getScrollEnd(family)[axis.side] > 0 || givesWay(family, axis)) return family
  }
}

/** Updates `scrolling.place` if new rows have changed the view's scroll position since the last movement. */
const catchUp = (scrolling: ScrollMotion) => {
  const now = scrolling.family.element[scrolling.axis.place]
  if (Math.abs(now - limitScrollPosition(scrolling, scrolling.place)) > 1) scrolling.place = now
}

const move = (scrolling: ScrollMotion, by: number) => {
  const { family, axis } = scrolling
  catchUp(scrolling)
  scrolling.place += by
  const place = limitScrollPosition(scrolling, scrolling.place)
  family.element[axis.place] = place
  if (!isIos) scrolling.place = Math.min(scrolling.place, place)
  const pull = scrolling === held && isIos && family.props.bounces !== false ? (scrolling.place - place) / 2 : 0
  setOverscroll(family, { x: 0, y: 0, [axis.way]: pull })
}

/** Cancels the press and the gestures that this finger has begun. */
const takeFinger = ({ target, pointerId, pointerType }: PointerEvent) => {
  cancelTouches()
  target?.dispatchEvent(new PointerEvent('pointercancel', { pointerId, pointerType, bubbles: true }))
}

const begin = (event: PointerEvent, first: PointerEvent) => {
  const ways = [event.clientX - first.clientX, event.clientY - first.clientY].map(Math.abs)
  const [across = 0, down = 0] = ways
  if (Math.max(across, down) < SLOP) return
  const axis = across > down ? scrollAxes.across : scrollAxes.down
  const family = find(first.target, axis)
  if (!family) return
  removeScrollPlaceholder(family)
  const place = family.element[axis.place]
  held = { family, axis, sign: getScrollDirection(family.element, axis.matrix), place, from: place, speed: 0 }
  takeFinger(first)
  scrollingViews.add(family)
  sendScrollEvent(family, 'ScrollBeginDrag')
}

/** Makes the scroll view send `onMomentumScrollEnd` after a short time without movement. */
const tellOfRest = ({ element }: NativeView) => element.dispatchEvent(new Event('scroll'))

/** Sends `onScrollEndDrag`. On Android, the velocity has the opposite sign, and the final position is missing. */
const tellOfEnd = ({ family, axis, speed }: ScrollMotion, rest: number) => {
  const velocity = { x: 0, y: 0, [axis.way]: isIos ? speed : -speed }
  const { scrollLeft: x, scrollTop: y } = family.element
  sendScrollEvent(family, 'ScrollEndDrag', {
    velocity,
    ...(isIos && { targetContentOffset: { x, y, [axis.way]: rest } }),
  })
}

/** Called when the finger is lifted. The view then moves to a page or snapping point, or slows down until it stops. */
const letGo = (scrolling: ScrollMotion) => {
  const { family, axis } = scrolling
  catchUp(scrolling)
  const { rest, isStop } = getStopPosition(scrolling)
  tellOfEnd(scrolling, rest)
  setOverscroll(family, { x: 0, y: 0 })
  // If the view doesn't move on after the touch, iPhones don't send `onMomentumScrollEnd`.
  if (isIos && Math.abs(rest - scrolling.place) < 1) return scrollingViews.delete(family)
  if (isIos) sendScrollEvent(family, 'MomentumScrollBegin') // makes React Native ignore presses until the list stops
  if (isStop) {
    scrollSmoothly(family, { [axis.side]: rest })
    return tellOfRest(family)
  }
  scrolling.place = limitScrollPosition(scrolling, scrolling.place)
  rolling = scrolling
  const left = getDecelerationRate(family)
  let time = performance.now()
  const roll = (now: number) => {
    if (rolling !== scrolling) return
    const passed = Math.max(0, now - time)
    time = now
    move(scrolling, scrolling.speed * passed)
    scrolling.speed *= left ** passed
    const isAtEnd = scrolling.speed > 0 ? scrolling.place >= getScrollEnd(family)[axis.side] : scrolling.place <= 0
    if (Math.abs(scrolling.speed) > 0.05 && !isAtEnd) return requestAnimationFrame(roll)
    rolling = undefined
    tellOfRest(family)
  }
  requestAnimationFrame(roll)
}

/**
 * Starts pull-to-refresh if the list supports it. On iPhones, the control for this is a child of the list. On Android,
 * it is the parent.
 */
const refresh = ({ current, parent }: NativeView) => {
  const inside = current.children.find(({ family }) => family.name === 'PullToRefreshView')?.family
  const control = inside ?? (parent?.name === 'AndroidSwipeRefreshLayout' ? parent : undefined)
  if (control) queueViewEvent(control, 'topRefresh', {})
}

const isFree = ({ props }: NativeView) => props.scrollEnabled !== false

/** Makes lists scroll as on phones, by finger and by mouse. */
export const enableFingerScroll = () => {
  window.addEventListener('pointerdown', (event) => {
    if (!event.isPrimary || event.button > 0) return
    start = last = event
    for (const family of scrollingViews) {
      if (isIos && family.element.contains(event.target as Node)) sendScrollEvent(family, 'MomentumScrollEnd')
    }
    // Cancels this touch, because a touch on a moving list only stops the list.
    if (rolling?.family.element.contains(event.target as Node)) takeFinger(event)
    rolling = undefined
  })
  window.addEventListener('pointermove', (event) => {
    if (!start || !last || event.pointerId !== start.pointerId) return
    if (!held) begin(event, start)
    if (held && isFree(held.family)) {
      const by = held.sign * (last[held.axis.point] - event[held.axis.point])
      const time = Math.max(1, event.timeStamp - last.timeStamp)
      held.speed = 0.6 * (by / time) + 0.4 * held.speed
      move(held, by)
    }
    last = event
  })
  const end = (event: PointerEvent) => {
    if (!event.isTrusted || event.pointerId !== start?.pointerId) return
    const scrolling = held
    const pause = event.timeStamp - (last?.timeStamp ?? 0)
    endFingerScroll()
    if (!scrolling) return
    // If a list is disabled or no longer visible, Android stops it without an event.
    const isInSight = isInForeground() && scrolling.family.element.checkVisibility({ visibilityProperty: true })
    if (!isIos && !(isFree(scrolling.family) && isInSight)) return scrollingViews.delete(scrolling.family)
    if (scrolling.place < -PULL) refresh(scrolling.family)
    if (pause > 80) scrolling.speed = 0
    letGo(scrolling)
  }
  window.addEventListener('pointerup', end)
  window.addEventListener('pointercancel', end)
}
