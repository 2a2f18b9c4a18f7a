import { queueEvent } from '../drawing/events'
import { type Family, familyAt } from '../drawing/family'
import { glide, moving, tellOfScroll } from './scrolling'
import { cancelTouches } from './touches'

/** How far a finger goes before it scrolls. */
const SLOP = 10
/** How far beyond the start it pulls to read anew. */
const PULL = 80
/** What is left of the speed after a thousandth of a second. */
const slowing = { normal: 0.998, fast: 0.99 }

const axes = {
  down: { place: 'scrollTop', end: 'scrollHeight', size: 'clientHeight', point: 'clientY', matrix: 'm22' },
  across: { place: 'scrollLeft', end: 'scrollWidth', size: 'clientWidth', point: 'clientX', matrix: 'm11' },
} as const
type Axis = (typeof axes)[keyof typeof axes]

/** A view while it follows a finger, or rolls on by itself. */
interface Scrolling {
  family: Family
  axis: Axis
  /** −1 where it stands on its head. */
  sign: number
  /** In parts of a point, which the page rounds away. */
  place: number
  from: number
  /** Points in a thousandth of a second. */
  speed: number
}

let start: PointerEvent | undefined
let last: PointerEvent | undefined
let held: Scrolling | undefined
let rolling: Scrolling | undefined

/** Not at rest, even if nothing moves for a moment. */
export const isHeld = (family: Family) => held?.family === family || rolling?.family === family

/** Something else follows the finger. */
export const leaveFinger = () => {
  start = undefined
  held = undefined
}

const find = (target: EventTarget | null, axis: Axis) => {
  for (let family = familyAt(target); family; family = family.parent) {
    const { element, name, props } = family
    if (name.endsWith('ScrollView') && props.scrollEnabled !== false && element[axis.end] > element[axis.size]) {
      return family
    }
  }
}

const furthest = ({ family: { element }, axis }: Scrolling) => element[axis.end] - element[axis.size]

const move = (scrolling: Scrolling, by: number) => {
  const { family, axis } = scrolling
  const now = family.element[axis.place]
  if (Math.abs(now - scrolling.place) > 1 && scrolling.place >= 0) scrolling.place = now // rows came in meanwhile
  scrolling.place = Math.min(scrolling.place + by, furthest(scrolling))
  family.element[axis.place] = scrolling.place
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
  const sign = Math.sign(new DOMMatrix(getComputedStyle(family.element).transform)[axis.matrix])
  const place = family.element[axis.place]
  held = { family, axis, sign, place, from: place, speed: 0 }
  takeFinger(first)
  moving.add(family)
  tellOfScroll(family, 'ScrollBeginDrag')
}

/** Unless it goes on after all. */
const tellOfRest = ({ element }: Family) => element.dispatchEvent(new Event('scroll'))

/** Where the view may rest, or as far as it rolls. */
const letGo = (scrolling: Scrolling) => {
  const { family, axis, place, from, speed } = scrolling
  const { pagingEnabled, snapToInterval, decelerationRate, disableIntervalMomentum } = family.props
  const left = slowing[decelerationRate as keyof typeof slowing] ?? (Number(decelerationRate) || slowing.normal)
  const step = snapToInterval || (pagingEnabled && family.element[axis.size])
  if (step) {
    const isOneByOne = pagingEnabled || disableIntervalMomentum
    const aim = isOneByOne
      ? place + Math.sign(speed) * Math.min(Math.abs(speed), 1) * step * 0.5
      : place + speed / (1 - left)
    const first = Math.round(from / step)
    const page = Math.round(aim / step)
    const goal = step * (isOneByOne ? Math.max(first - 1, Math.min(page, first + 1)) : page)
    glide(family, { [axis === axes.down ? 'top' : 'left']: goal })
    return tellOfRest(family)
  }
  rolling = scrolling
  let time = performance.now()
  const roll = (now: number) => {
    if (rolling !== scrolling) return
    const passed = Math.max(0, now - time)
    time = now
    move(scrolling, scrolling.speed * passed)
    scrolling.speed *= left ** passed
    const isAtEnd = scrolling.place <= 0 || scrolling.place >= furthest(scrolling)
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

/** Fingers and the mouse scroll as on phones: also upside down, page by page, and never beside a gesture. */
export const scrollByFinger = () => {
  window.addEventListener('pointerdown', (event) => {
    if (!event.isPrimary || event.button > 0) return
    start = last = event
    if (rolling?.family.element.contains(event.target as Node)) takeFinger(event) // it only stops
    rolling = undefined
  })
  window.addEventListener('pointermove', (event) => {
    if (!start || !last || event.pointerId !== start.pointerId) return
    if (!held) begin(event, start)
    if (held) {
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
    if (scrolling.place < -PULL) refresh(scrolling.family)
    if (pause > 80) scrolling.speed = 0
    tellOfScroll(scrolling.family, 'ScrollEndDrag')
    letGo(scrolling)
  }
  window.addEventListener('pointerup', end)
  window.addEventListener('pointercancel', end)
}
