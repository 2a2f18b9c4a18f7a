import { queueEvent } from '../drawing/events'
import type { Family } from '../drawing/family'

/** An iPhone's control for reading anew comes before it. */
export const contentOf = ({ current }: Family) => current.children.at(-1)?.family

/** As iPhones tell it. */
export const isSideways = (family: Family) => (contentOf(family)?.layout.width ?? 0) > family.layout.width

const scrollEvent = (family: Family) => {
  const { element, layout } = family
  const { width = 0, height = 0 } = contentOf(family)?.layout ?? {}
  return {
    contentOffset: { x: element.scrollLeft, y: element.scrollTop },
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

type ScrollEvent = 'Scroll' | 'ScrollBeginDrag' | 'ScrollEndDrag' | 'MomentumScrollEnd'

export const tellOfScroll = (family: Family, name: ScrollEvent) => queueEvent(family, `top${name}`, scrollEvent(family))
