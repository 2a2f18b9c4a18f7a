import { queueViewEvent } from '../drawing/events'
import type { NativeView } from '../drawing/native-view'

/** Returns the child view that contains the rows of a list. It is always the last child. */
export const getContentView = ({ current }: NativeView) => current.children.at(-1)?.family

/** Whether the list scrolls horizontally. Like iPhones, compares the width of the content with that of the list. */
export const isHorizontalList = (family: NativeView) =>
  (getContentView(family)?.layout.width ?? 0) > family.layout.width

/** Returns the scroll position at the end of the content. */
export const getScrollEnd = (family: NativeView) => {
  const { width = 0, height = 0 } = getContentView(family)?.layout ?? {}
  return { left: Math.max(0, width - family.layout.width), top: Math.max(0, height - family.layout.height) }
}

/** Returns −1 if the view is inverted on this axis, by its own transform or by that of a parent. Otherwise 1. */
export const getScrollDirection = (view: Element, part: 'm11' | 'm22') => {
  let turn = 1
  for (let box: Element | null = view; box; box = box.parentElement) {
    turn *= Math.sign(new DOMMatrix(getComputedStyle(box).transform)[part]) || 1
  }
  return turn
}

/** How far a finger has pulled each list beyond its ends, in points. Only iPhones allow such a pull. */
const pulls = new WeakMap<NativeView, { x: number; y: number }>()

export const setOverscroll = (family: NativeView, pull: { x: number; y: number }) => {
  const { x, y } = pulls.get(family) ?? { x: 0, y: 0 }
  if (x === pull.x && y === pull.y) return
  pulls.set(family, pull)
  const content = getContentView(family)
  // A pull beyond the end doesn't move the content, because the browser would then treat the list as shorter.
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

/** The views that are scrolling at this moment. */
export const scrollingViews = new Set<NativeView>()

export const scrollSmoothly = (family: NativeView, place: { left?: number; top?: number }) => {
  scrollingViews.add(family)
  family.element.scrollTo({ ...place, behavior: 'smooth' })
}

type ScrollEvent = 'Scroll' | 'ScrollBeginDrag' | 'ScrollEndDrag' | 'MomentumScrollBegin' | 'MomentumScrollEnd'

export const sendScrollEvent = (family: NativeView, name: ScrollEvent, more = {}) =>
  queueViewEvent(family, `top${name}`, { ...scrollEvent(family), ...more })
