import { queueViewEvent } from '../drawing/events'
import type { NativeView } from '../drawing/native-view'

/** An iPhone's control for reading anew comes before it. */
export const getContentView = ({ current }: NativeView) => current.children.at(-1)?.family

/** As iPhones tell it. */
export const isHorizontalList = (family: NativeView) =>
  (getContentView(family)?.layout.width ?? 0) > family.layout.width

/** How far it goes: by the layout of what is in it, whatever sticks out of that. */
export const getScrollEnd = (family: NativeView) => {
  const { width = 0, height = 0 } = getContentView(family)?.layout ?? {}
  return { left: Math.max(0, width - family.layout.width), top: Math.max(0, height - family.layout.height) }
}

/** −1 where it stands on its head, be it by itself or with what is around it. */
export const getScrollDirection = (view: Element, part: 'm11' | 'm22') => {
  let turn = 1
  for (let box: Element | null = view; box; box = box.parentElement) {
    turn *= Math.sign(new DOMMatrix(getComputedStyle(box).transform)[part]) || 1
  }
  return turn
}

/** How far a finger has pulled a list beyond its ends; iPhones let it. */
const pulls = new WeakMap<NativeView, { x: number; y: number }>()

export const setOverscroll = (family: NativeView, pull: { x: number; y: number }) => {
  const { x, y } = pulls.get(family) ?? { x: 0, y: 0 }
  if (x === pull.x && y === pull.y) return
  pulls.set(family, pull)
  const content = getContentView(family)
  // Beyond the end nothing is moved: the page would count the list as shorter.
  if (content) content.element.style.translate = `${Math.max(0, -pull.x)}px ${Math.max(0, -pull.y)}px`
  sendScrollEvent(family, 'Scroll')
}

const scrollEvent = (family: NativeView) => {
  const { element, layout } = family
  const { width = 0, height = 0 } = getContentView(family)?.layout ?? {}
  const { x, y } = pulls.get(family) ?? { x: 0, y: 0 }
  return {
    contentOffset: { x: element.scrollLeft + x, y: element.scrollTop + y },
    contentSize: { width, height },
    contentInset: { left: 0, top: 0, right: 0, bottom: 0 },
    layoutMeasurement: { width: layout.width, height: layout.height },
    velocity: { x: 0, y: 0 },
    zoomScale: 1,
    responderIgnoreScroll: true,
  }
}

/** What goes by itself, until it rests. */
export const scrollingViews = new Set<NativeView>()

export const scrollSmoothly = (family: NativeView, place: { left?: number; top?: number }) => {
  scrollingViews.add(family)
  family.element.scrollTo({ ...place, behavior: 'smooth' })
}

type ScrollEvent = 'Scroll' | 'ScrollBeginDrag' | 'ScrollEndDrag' | 'MomentumScrollBegin' | 'MomentumScrollEnd'

export const sendScrollEvent = (family: NativeView, name: ScrollEvent, more = {}) =>
  queueViewEvent(family, `top${name}`, { ...scrollEvent(family), ...more })
