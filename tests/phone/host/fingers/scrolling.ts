import { queueEvent } from '../drawing/events'
import type { Family } from '../drawing/family'

/** An iPhone's control for reading anew comes before it. */
export const contentOf = ({ current }: Family) => current.children.at(-1)?.family

/** As iPhones tell it. */
export const isSideways = (family: Family) => (contentOf(family)?.layout.width ?? 0) > family.layout.width

/** How far it goes: by the layout of what is in it, whatever sticks out of that. */
export const endOf = (family: Family) => {
  const { width = 0, height = 0 } = contentOf(family)?.layout ?? {}
  return { left: Math.max(0, width - family.layout.width), top: Math.max(0, height - family.layout.height) }
}

/** −1 where it stands on its head, be it by itself or with what is around it. */
export const turnOf = (view: Element, part: 'm11' | 'm22') => {
  let turn = 1
  for (let box: Element | null = view; box; box = box.parentElement) {
    turn *= Math.sign(new DOMMatrix(getComputedStyle(box).transform)[part]) || 1
  }
  return turn
}

/** How far a finger has pulled a list beyond its ends; iPhones let it. */
const pulls = new WeakMap<Family, { x: number; y: number }>()

export const pullBeyond = (family: Family, pull: { x: number; y: number }) => {
  const { x, y } = pulls.get(family) ?? { x: 0, y: 0 }
  if (x === pull.x && y === pull.y) return
  pulls.set(family, pull)
  const content = contentOf(family)
  // Beyond the end nothing is moved: the page would count the list as shorter.
  if (content) content.element.style.translate = `${Math.max(0, -pull.x)}px ${Math.max(0, -pull.y)}px`
  tellOfScroll(family, 'Scroll')
}

const scrollEvent = (family: Family) => {
  const { element, layout } = family
  const { width = 0, height = 0 } = contentOf(family)?.layout ?? {}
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
export const moving = new Set<Family>()

export const glide = (family: Family, place: { left?: number; top?: number }) => {
  moving.add(family)
  family.element.scrollTo({ ...place, behavior: 'smooth' })
}

type ScrollEvent = 'Scroll' | 'ScrollBeginDrag' | 'ScrollEndDrag' | 'MomentumScrollBegin' | 'MomentumScrollEnd'

export const tellOfScroll = (family: Family, name: ScrollEvent, more = {}) =>
  queueEvent(family, `top${name}`, { ...scrollEvent(family), ...more })
