import type { NativeView } from '../drawing/native-view'
import { getContentView, getScrollEnd, isHorizontalList, scrollSmoothly } from './scrolling'

export const mountedLists = new Set<NativeView>()

/**
 * On Android, keeps the scroll position of a horizontal list that becomes shorter. The position may then be beyond the
 * end. Call the returned function after the layout.
 */
const stayBehindEnd = () => {
  const places = [...mountedLists].map((family) => ({ family, left: family.element.scrollLeft }))
  return () => {
    for (const { family, left } of places) {
      if (family.name !== 'AndroidHorizontalScrollView' || left <= getScrollEnd(family).left + 1) continue
      removeScrollPlaceholder(family)
      // Adds an invisible element at the old end, so that the old scroll position stays possible.
      const room = document.createElement('i')
      room.style.cssText = `position:absolute;height:1px;width:1px;left:${left + family.layout.width - 1}px`
      family.element.append(room)
      family.element.scrollLeft = left
    }
  }
}
/** Removes the invisible element at the old end of a shortened list. The list then scrolls back to its new end. */
export const removeScrollPlaceholder = ({ element }: NativeView) => element.querySelector(':scope > i')?.remove()

/**
 * Keeps the visible rows of a list in place when rows are added above them. This implements React Native's prop
 * `maintainVisibleContentPosition`. Call this before the layout, and the returned function after the layout.
 */
export const keepScrollPositions = () => {
  const stay = stayBehindEnd()
  const places = [...mountedLists].flatMap((family) => {
    const { element, props } = family
    if (!element.isConnected) mountedLists.delete(family)
    const wish = props.maintainVisibleContentPosition
    const content = getContentView(family)
    if (!wish || !content) return []
    const [side, size] = isHorizontalList(family) ? (['left', 'width'] as const) : (['top', 'height'] as const)
    const scrolled = side === 'left' ? element.scrollLeft : element.scrollTop
    const rows = content.current.children.slice(wish.minIndexForVisible).map((row) => row.family)
    const first = rows.find((row) => row.layout[side] + row.layout[size] > scrolled) ?? rows.at(-1)
    return first ? [{ family, row: first, from: first.layout[side], side, scrolled, wish }] : []
  })
  return () => {
    stay()
    for (const { family, row, from, side, scrolled, wish } of places) {
      const moved = row.layout[side] - from
      if (!row.parent || moved === 0) continue
      family.element.scrollTo({ [side]: scrolled + moved, behavior: 'instant' })
      const threshold = wish.autoscrollToTopThreshold
      if (threshold != null && scrolled <= threshold) scrollSmoothly(family, { [side]: 0 })
    }
  }
}
