import { getCurrentAnimationEvent } from '../drawing/events'
import type { NativeView, ViewRenderer } from '../drawing/native-view'
import { isScrolledByFinger, stopMomentum } from '../fingers/finger-scroll'
import { mountedLists, removeScrollPlaceholder } from '../fingers/keep-scroll-positions'
import {
  getScrollDirection,
  getScrollEnd,
  isHorizontalList,
  scrollingViews,
  scrollSmoothly,
  sendScrollEvent,
} from '../fingers/scrolling'
import { isIos } from '../system'

/** Scrolls to the nearest page or snapping point, if the list has them. */
const turnPage = (family: NativeView) => {
  const { element, layout, props } = family
  const side = isHorizontalList(family) ? 'Left' : 'Top'
  const step = props.snapToInterval || (props.pagingEnabled && (side === 'Left' ? layout.width : layout.height))
  if (!step || (!isIos && props.scrollEnabled === false)) return
  const place = Math.round(element[`scroll${side}`] / step) * step
  if (Math.abs(place - element[`scroll${side}`]) <= 1) return
  scrollSmoothly(family, { [side.toLowerCase()]: place })
}

/** Sends a scroll event when a hidden list becomes visible again, as iPhones do. */
const tellWhenBack = (family: NativeView) => {
  let width = 0
  let wasHidden = false
  new ResizeObserver(() => {
    const before = width
    width = family.element.offsetWidth
    if (before > 0 && width === 0) wasHidden = true
    if (!wasHidden || width === 0) return
    wasHidden = false
    sendScrollEvent(family, 'Scroll')
  }).observe(family.element)
}

const watch = (family: NativeView) => {
  const { element } = family
  mountedLists.add(family)
  let rest = 0
  element.addEventListener('scroll', () => {
    sendScrollEvent(family, 'Scroll')
    clearTimeout(rest)
    rest = window.setTimeout(() => {
      if (isScrolledByFinger(family) || !scrollingViews.delete(family)) return
      turnPage(family)
      sendScrollEvent(family, 'MomentumScrollEnd')
    }, 120)
  })
  // Reverses the mouse wheel in inverted lists, because browsers scroll them in the wrong direction.
  const turnWheel = (event: WheelEvent) => {
    scrollingViews.add(family)
    sendScrollEvent(family, 'ScrollBeginDrag')
    if (getScrollDirection(element, 'm22') > 0) return
    event.preventDefault()
    element.scrollBy(0, -event.deltaY)
  }
  element.addEventListener('wheel', turnWheel, { passive: false })
  if (isIos) tellWhenBack(family)
}

const scrollTo = (family: NativeView, to: { left?: number; top?: number }, isAnimated: boolean) => {
  // Ignores the call at the end of a drag. iPhones don't interrupt the movement that follows the drag.
  if (isIos && getCurrentAnimationEvent() === 'topScrollEndDrag') return
  stopMomentum(family)
  removeScrollPlaceholder(family)
  const end = getScrollEnd(family)
  const place = { left: Math.min(to.left ?? 0, end.left), top: Math.min(to.top ?? 0, end.top) }
  if (isAnimated) return scrollSmoothly(family, place)
  const { scrollLeft, scrollTop } = family.element
  family.element.scrollTo({ ...place, behavior: 'instant' })
  if (!isIos || (family.element.scrollLeft === scrollLeft && family.element.scrollTop === scrollTop)) return
  // iPhones send "Scroll" and "MomentumScrollEnd" together.
  sendScrollEvent(family, 'Scroll')
  sendScrollEvent(family, 'MomentumScrollEnd')
}

export const scrollView: ViewRenderer = {
  attach: watch,
  draw: () => 'overflow:auto', // overrides the view's own `overflow`
  commands: {
    scrollTo: (family, left: number, top: number, isAnimated: boolean) => scrollTo(family, { left, top }, isAnimated),
    scrollToEnd: (family, isAnimated: boolean) =>
      scrollTo(family, { [isHorizontalList(family) ? 'left' : 'top']: 1e6 }, isAnimated),
  },
}
