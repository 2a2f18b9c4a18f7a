import { useEffect } from 'react'
import { StyleSheet, type ViewStyle } from 'react-native'
import { createSnapPositions } from './browser/create-snap-positions'
import { startPagedScrolling } from './browser/paged-scrolling'
import type * as native from './paging'

/**
 * `userSelect` prevents a mouse drag from selecting text. Don't add `overscrollBehavior` here. At the end of the list,
 * a swipe has to reach the `html` element, which prevents the browser from going back.
 */
const list = { overflowAnchor: 'none', userSelect: 'none' } as const

/** Prevents a new or removed page from changing the layout around it. */
const page = { contain: 'strict' } as const

const stop = {
  ...page,
  scrollSnapAlign: 'start',
  scrollSnapStop: 'always', // prevents a strong flick from skipping pages
} as const

/** These styles have to be CSS classes, because `startPagedScrolling` changes and resets the list's inline style. */
const styles = StyleSheet.create({
  across: { ...list, scrollSnapType: 'x mandatory' },
  down: { ...list, scrollSnapType: 'y mandatory' },
  page,
  stop,
  centred: { ...stop, scrollSnapAlign: 'center' },
} as Record<'across' | 'down' | 'page' | 'stop' | 'centred', ViewStyle>)

// These styles replace `pagingEnabled`. With it, browsers would always scroll the feed back to its first card.
export const horizontalPagingProps: typeof native.horizontalPagingProps = { pagingEnabled: false, style: styles.across }
export const verticalPagingProps: typeof native.verticalPagingProps = { pagingEnabled: false, style: styles.down }
export const horizontalPageStyle: typeof native.horizontalPageStyle = styles.stop
/** Has no snap position, because `createSnapPositions` creates the snap positions of vertical lists. */
export const verticalPageStyle: typeof native.verticalPageStyle = styles.page
export const centredPageStyle: typeof native.centredPageStyle = styles.centred

/** False, because the arrow keys could otherwise scroll a list that is behind something else. */
export const canScrollCoveredList: typeof native.canScrollCoveredList = false

/** Does nothing, because browsers never stop a list between two pages. */
export const useScrollToCurrentPage: typeof native.useScrollToCurrentPage = () => {}

export const usePagedScrolling: typeof native.usePagedScrolling = (list, turning) => {
  const { isHorizontal = false, isActive, pageSize, onlyPages } = turning
  useEffect(() => {
    const view = list.current?.getScrollableNode()
    if (!isHorizontal && view instanceof HTMLElement && view.firstElementChild)
      return createSnapPositions(view, view.firstElementChild)
  }, [list, isHorizontal])
  useEffect(() => {
    const view = list.current?.getScrollableNode()
    if (isActive && view instanceof HTMLElement) return startPagedScrolling(view, { isHorizontal, pageSize, onlyPages })
  }, [list, isHorizontal, isActive, pageSize, onlyPages])
}
