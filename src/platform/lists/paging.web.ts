import { useEffect } from 'react'
import { StyleSheet, type ViewStyle } from 'react-native'
import { turnPages } from './browser/page-turner'
import { placeStops } from './browser/place-stops'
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
export const pagesAcross: typeof native.pagesAcross = { pagingEnabled: false, style: styles.across }
export const pagesDown: typeof native.pagesDown = { pagingEnabled: false, style: styles.down }
export const pageStop: typeof native.pageStop = styles.stop
/** Its list places the stops by itself. */
export const pageDown: typeof native.pageDown = styles.page
export const centredStop: typeof native.centredStop = styles.centred

/** Keys would turn it. */
export const staysOnWhenCovered: typeof native.staysOnWhenCovered = false

/** They keep to their stops by themselves. */
export const useWholePages: typeof native.useWholePages = () => {}

export const usePageTurner: typeof native.usePageTurner = (list, turning) => {
  const { isHorizontal = false, isActive, pageSize, onlyPages } = turning
  useEffect(() => {
    const view = list.current?.getScrollableNode()
    if (!isHorizontal && view instanceof HTMLElement && view.firstElementChild)
      return placeStops(view, view.firstElementChild)
  }, [list, isHorizontal])
  useEffect(() => {
    const view = list.current?.getScrollableNode()
    if (isActive && view instanceof HTMLElement) return turnPages(view, { isHorizontal, pageSize, onlyPages })
  }, [list, isHorizontal, isActive, pageSize, onlyPages])
}
