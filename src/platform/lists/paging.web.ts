import { useEffect } from 'react'
import { StyleSheet, type ViewStyle } from 'react-native'
import { createSnapPositions } from './browser/create-snap-positions'
import { startPagedScrolling } from './browser/paged-scrolling'
import type * as native from './paging'

/** A drag with the mouse would mark texts. Where the list ends the page hears of the finger, and refuses to be left. */
const list = { overflowAnchor: 'none', userSelect: 'none' } as const

const page = { contain: 'strict' } as const // one that comes or goes changes nothing around it

const stop = {
  ...page,
  scrollSnapAlign: 'start',
  scrollSnapStop: 'always', // a strong flick would pass several pages
} as const

/** Made beforehand: what stands in the element itself belongs to the page turner. */
const styles = StyleSheet.create({
  across: { ...list, scrollSnapType: 'x mandatory' },
  down: { ...list, scrollSnapType: 'y mandatory' },
  page,
  stop,
  centred: { ...stop, scrollSnapAlign: 'center' },
} as Record<'across' | 'down' | 'page' | 'stop' | 'centred', ViewStyle>)

// The browser's version of `pagingEnabled` takes room without a page for one.
export const horizontalPagingProps: typeof native.horizontalPagingProps = { pagingEnabled: false, style: styles.across }
export const verticalPagingProps: typeof native.verticalPagingProps = { pagingEnabled: false, style: styles.down }
export const horizontalPageStyle: typeof native.horizontalPageStyle = styles.stop
/** Its list places the stops by itself. */
export const verticalPageStyle: typeof native.verticalPageStyle = styles.page
export const centredPageStyle: typeof native.centredPageStyle = styles.centred

/** Keys would turn it. */
export const canScrollWhenCovered: typeof native.canScrollWhenCovered = false

/** They keep to their stops by themselves. */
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
