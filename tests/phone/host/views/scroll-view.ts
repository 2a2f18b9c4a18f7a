import type { Family, View } from '../drawing/family'
import { isHeld } from '../fingers/finger-scroll'
import { listsInUse } from '../fingers/keep-places'
import { glide, isSideways, moving, tellOfScroll } from '../fingers/scrolling'
import { isIos } from '../system'

/** Where it may rest. */
const turnPage = (family: Family) => {
  const { element, layout, props } = family
  const side = isSideways(family) ? 'Left' : 'Top'
  const step = props.snapToInterval || (props.pagingEnabled && (side === 'Left' ? layout.width : layout.height))
  if (!step) return
  const place = Math.round(element[`scroll${side}`] / step) * step
  if (Math.abs(place - element[`scroll${side}`]) <= 1) return
  glide(family, { [side.toLowerCase()]: place })
}

const isUpsideDown = (element: Element) => new DOMMatrix(getComputedStyle(element).transform).m22 < 0

const watch = (family: Family) => {
  const { element } = family
  listsInUse.add(family)
  let rest = 0
  element.addEventListener('scroll', () => {
    tellOfScroll(family, 'Scroll')
    clearTimeout(rest)
    rest = window.setTimeout(() => {
      if (isHeld(family) || !moving.delete(family)) return
      turnPage(family)
      tellOfScroll(family, 'MomentumScrollEnd')
    }, 120)
  })
  // A list that stands on its head goes where the finger goes, so the wheel has to turn the other way.
  const turnWheel = (event: WheelEvent) => {
    moving.add(family)
    tellOfScroll(family, 'ScrollBeginDrag')
    if (!isUpsideDown(element)) return
    event.preventDefault()
    element.scrollBy(0, -event.deltaY)
  }
  element.addEventListener('wheel', turnWheel, { passive: false })
}

const scrollTo = (family: Family, place: { left?: number; top?: number }, isAnimated: boolean) => {
  if (isAnimated) return glide(family, place)
  const { scrollLeft, scrollTop } = family.element
  family.element.scrollTo({ ...place, behavior: 'instant' })
  if (!isIos || (family.element.scrollLeft === scrollLeft && family.element.scrollTop === scrollTop)) return
  tellOfScroll(family, 'Scroll') // iPhones tell at once that it has come to rest
  tellOfScroll(family, 'MomentumScrollEnd')
}

export const scrollView: View = {
  attach: watch,
  draw: () => 'overflow:auto', // whatever its style says
  commands: {
    scrollTo: (family, left: number, top: number, isAnimated: boolean) => scrollTo(family, { left, top }, isAnimated),
    scrollToEnd: (family, isAnimated: boolean) =>
      scrollTo(family, { [isSideways(family) ? 'left' : 'top']: 1e6 }, isAnimated),
  },
}
