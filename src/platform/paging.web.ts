import { useEffect } from 'react'
import type { ViewStyle } from 'react-native'
import { turnPages } from './page-turner'
import type * as native from './paging'

type BrowserStyle = ViewStyle & Record<string, string>

const stopsAlong = (axis: 'x' | 'y'): typeof native.pagesAcross => {
  const style: BrowserStyle = {
    overflowAnchor: 'none',
    overscrollBehavior: 'contain',
    scrollSnapType: `${axis} mandatory`,
    userSelect: 'none', // a drag with the mouse would mark texts
  }
  return { pagingEnabled: false, style } // the browser's version of it takes room without a page for one
}

export const pagesAcross = stopsAlong('x')
export const pagesDown = stopsAlong('y')

const stop: BrowserStyle = {
  contain: 'strict', // a page that comes or goes changes nothing around it
  scrollSnapAlign: 'start',
  scrollSnapStop: 'always', // a strong flick would pass several pages
}
export const pageStop: typeof native.pageStop = stop

export const usePageTurner: typeof native.usePageTurner = (list, { isHorizontal = false, isActive }) => {
  useEffect(() => {
    const view = list.current?.getScrollableNode()
    if (isActive && view instanceof HTMLElement) return turnPages(view, isHorizontal)
  }, [list, isHorizontal, isActive])
}
