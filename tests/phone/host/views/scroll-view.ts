import { heardNow } from '../drawing/events'
import type { Family, View } from '../drawing/family'
import { endRoll, isHeld } from '../fingers/finger-scroll'
import { comeBack, listsInUse } from '../fingers/keep-places'
import { endOf, glide, isSideways, moving, tellOfScroll, turnOf } from '../fingers/scrolling'
import { isIos } from '../system'

/** Where it may rest. */
const turnPage = (family: Family) => {
  const { element, layout, props } = family
  const side = isSideways(family) ? 'Left' : 'Top'
  const step = props.snapToInterval || (props.pagingEnabled && (side === 'Left' ? layout.width : layout.height))
  if (!step || (!isIos && props.scrollEnabled === false)) return
  const place = Math.round(element[`scroll${side}`] / step) * step
  if (Math.abs(place - element[`scroll${side}`]) <= 1) return
  glide(family, { [side.toLowerCase()]: place })
}

/** iPhones tell where a list stands once it has its place again, as that of a tab that was hidden. */
const tellWhenBack = (family: Family) => {
  let width = 0
  let wasHidden = false
  new ResizeObserver(() => {
    const before = width
    width = family.element.offsetWidth
    if (before > 0 && width === 0) wasHidden = true
    if (!wasHidden || width === 0) return
    wasHidden = false
    tellOfScroll(family, 'Scroll')
  }).observe(family.element)
}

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
    if (turnOf(element, 'm22') > 0) return
    event.preventDefault()
    element.scrollBy(0, -event.deltaY)
  }
  element.addEventListener('wheel', turnWheel, { passive: false })
  if (isIos) tellWhenBack(family)
}

const scrollTo = (family: Family, to: { left?: number; top?: number }, isAnimated: boolean) => {
  if (isIos && heardNow() === 'topScrollEndDrag') return // it goes on as the finger has left it
  endRoll(family)
  comeBack(family)
  const end = endOf(family)
  const place = { left: Math.min(to.left ?? 0, end.left), top: Math.min(to.top ?? 0, end.top) }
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
