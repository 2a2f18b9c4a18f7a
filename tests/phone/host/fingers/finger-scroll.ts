import { queueEvent } from '../drawing/events'
import { type Family, familyAt } from '../drawing/family'
import { isInFront } from '../modules/app-state'
import { isIos } from '../system'
import { comeBack } from './keep-places'
import { type Axis, axes, restOf, type Scrolling, slownessOf, within } from './rest'
import { endOf, glide, moving, pullBeyond, tellOfScroll, turnOf } from './scrolling'
import { cancelTouches } from './touches'

/** How far a finger goes before it scrolls. */
const SLOP = 10
/** How far beyond the start it pulls to read anew. */
const PULL = 80
let start: PointerEvent | undefined
let last: PointerEvent | undefined
let held: Scrolling | undefined
let rolling: Scrolling | undefined

/** Not at rest, even if nothing moves for a moment. */
export const isHeld = (family: Family) => held?.family === family || rolling?.family === family

/** It has been told to scroll. */
export const endRoll = (family: Family) => {
  if (rolling?.family === family) rolling = undefined
}

/** Something else follows the finger. */
export const leaveFinger = () => {
  start = undefined
  held = undefined
}

/** iPhones let a finger pull lists that have no more to show. */
const givesWay = ({ props }: Family, axis: Axis) =>
  isIos && props.bounces !== false && (axis === axes.down ? props.alwaysBounceVertical : props.alwaysBounceHorizontal)

const find = (target: EventTarget | null, axis: Axis) => {
  for (let family = familyAt(target); family; family = family.parent) {
    if (!family.name.endsWith('ScrollView') || family.props.scrollEnabled === false) continue
    if (endOf(family)[axis.side] > 0 || givesWay(family, axis)) return family
  }
}

/** Rows may have come in since it was moved. */
const catchUp = (scrolling: Scrolling) => {
  const now = scrolling.family.element[scrolling.axis.place]
  if (Math.abs(now - within(scrolling, scrolling.place)) > 1) scrolling.place = now
}

const move = (scrolling: Scrolling, by: number) => {
  const { family, axis } = scrolling
  catchUp(scrolling)
  scrolling.place += by
  const place = within(scrolling, scrolling.place)
  family.element[axis.place] = place
  if (!isIos) scrolling.place = Math.min(scrolling.place, place)
  const pull = scrolling === held && isIos && family.props.bounces !== false ? (scrolling.place - place) / 2 : 0
  pullBeyond(family, { x: 0, y: 0, [axis.way]: pull })
}

/** No press and no gesture comes of this finger any more. */
const takeFinger = ({ target, pointerId, pointerType }: PointerEvent) => {
  cancelTouches()
  target?.dispatchEvent(new PointerEvent('pointercancel', { pointerId, pointerType, bubbles: true }))
}

const begin = (event: PointerEvent, first: PointerEvent) => {
  const ways = [event.clientX - first.clientX, event.clientY - first.clientY].map(Math.abs)
  const [across = 0, down = 0] = ways
  if (Math.max(across, down) < SLOP) return
  const axis = across > down ? axes.across : axes.down
  const family = find(first.target, axis)
  if (!family) return
  comeBack(family)
  const place = family.element[axis.place]
  held = { family, axis, sign: turnOf(family.element, axis.matrix), place, from: place, speed: 0 }
  takeFinger(first)
  moving.add(family)
  tellOfScroll(family, 'ScrollBeginDrag')
}

/** Unless it goes on after all. */
const tellOfRest = ({ element }: Family) => element.dispatchEvent(new Event('scroll'))

/** Tells how the finger has left it: each system counts its speed the other way, and iPhones know where it will rest. */
const tellOfEnd = ({ family, axis, speed }: Scrolling, rest: number) => {
  const velocity = { x: 0, y: 0, [axis.way]: isIos ? speed : -speed }
  const { scrollLeft: x, scrollTop: y } = family.element
  tellOfScroll(family, 'ScrollEndDrag', { velocity, ...(isIos && { targetContentOffset: { x, y, [axis.way]: rest } }) })
}

/** To where the view may rest, or as far as it rolls. */
const letGo = (scrolling: Scrolling) => {
  const { family, axis } = scrolling
  catchUp(scrolling)
  const { rest, isStop } = restOf(scrolling)
  tellOfEnd(scrolling, rest)
  pullBeyond(family, { x: 0, y: 0 })
  // iPhones tell of an end only if it went on by itself.
  if (isIos && Math.abs(rest - scrolling.place) < 1) return moving.delete(family)
  if (isIos) tellOfScroll(family, 'MomentumScrollBegin') // React Native takes presses from the list until it rests
  if (isStop) {
    glide(family, { [axis.side]: rest })
    return tellOfRest(family)
  }
  scrolling.place = within(scrolling, scrolling.place)
  rolling = scrolling
  const left = slownessOf(family)
  let time = performance.now()
  const roll = (now: number) => {
    if (rolling !== scrolling) return
    const passed = Math.max(0, now - time)
    time = now
    move(scrolling, scrolling.speed * passed)
    scrolling.speed *= left ** passed
    const isAtEnd = scrolling.speed > 0 ? scrolling.place >= endOf(family)[axis.side] : scrolling.place <= 0
    if (Math.abs(scrolling.speed) > 0.05 && !isAtEnd) return requestAnimationFrame(roll)
    rolling = undefined
    tellOfRest(family)
  }
  requestAnimationFrame(roll)
}

/** Reads anew, where a list offers that. iPhones have the control within, Android around it. */
const refresh = ({ current, parent }: Family) => {
  const inside = current.children.find(({ family }) => family.name === 'PullToRefreshView')?.family
  const control = inside ?? (parent?.name === 'AndroidSwipeRefreshLayout' ? parent : undefined)
  if (control) queueEvent(control, 'topRefresh', {})
}

const isFree = ({ props }: Family) => props.scrollEnabled !== false

/** Fingers and the mouse scroll as on phones: also upside down, page by page, and never beside a gesture. */
export const scrollByFinger = () => {
  window.addEventListener('pointerdown', (event) => {
    if (!event.isPrimary || event.button > 0) return
    start = last = event
    for (const family of moving) {
      if (isIos && family.element.contains(event.target as Node)) tellOfScroll(family, 'MomentumScrollEnd')
    }
    if (rolling?.family.element.contains(event.target as Node)) takeFinger(event) // it only stops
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
    leaveFinger()
    if (!scrolling) return
    // A list that was switched off, covered or left meanwhile stays where it is on Android, and tells of no end.
    const isInSight = isInFront() && scrolling.family.element.checkVisibility({ visibilityProperty: true })
    if (!isIos && !(isFree(scrolling.family) && isInSight)) return moving.delete(scrolling.family)
    if (scrolling.place < -PULL) refresh(scrolling.family)
    if (pause > 80) scrolling.speed = 0
    letGo(scrolling)
  }
  window.addEventListener('pointerup', end)
  window.addEventListener('pointercancel', end)
}
