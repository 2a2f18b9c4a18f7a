import { type RefObject, useEffectEvent, useLayoutEffect } from 'react'
import type { ScrollViewInstance, ViewStyle } from 'react-native'
import { onApplicationStateChange } from '../device/app-state'

interface PagedList {
  pagingEnabled: boolean
  style?: ViewStyle
}

/** Makes a horizontal list stop at each page. `verticalPagingProps` does the same for vertical lists. */
export const horizontalPagingProps: PagedList = { pagingEnabled: true }
export const verticalPagingProps = horizontalPagingProps

/** The style of each page in a horizontal list. `verticalPageStyle` is for vertical lists. */
export const horizontalPageStyle: ViewStyle = {}
export const verticalPageStyle = horizontalPageStyle
/** The style of pages that are narrower than the list, so that parts of the neighbouring pages are visible. */
export const centredPageStyle = horizontalPageStyle

/**
 * Whether the user can scroll a list that is behind something else. On Android, this has to be true. If scrolling was
 * disabled during a drag, Android would stop the list between two pages.
 */
export const canScrollCoveredList: boolean = true

/**
 * Scrolls a list to its current page when the list becomes visible or the application returns to the foreground. This
 * is necessary because Android stops the list between two pages if a drag is interrupted.
 */
export const useScrollToCurrentPage = (
  list: RefObject<ScrollViewInstance | null>,
  isShown: boolean,
  placeNow: () => { x?: number; y?: number },
) => {
  const align = useEffectEvent(() => list.current?.scrollTo({ ...placeNow(), animated: false }))
  useLayoutEffect(() => {
    if (!isShown) return
    align()
    return onApplicationStateChange((state) => {
      if (state === 'active') align()
    })
  }, [isShown])
}

interface Turning {
  isHorizontal?: boolean
  /** Whether the wheel, the mouse and the arrow keys turn pages. False while something covers the list. */
  isActive: boolean
  /** The width or height of a page. By default, a page is as large as the list. */
  pageSize?: number
  /** Whether `onScroll` only needs to know the nearest page. If so, browsers call `onScroll` less often. */
  onlyPages?: boolean
}

/** In browsers, the wheel, the mouse and the arrow keys turn pages, too. On phones, this hook does nothing. */
export const usePagedScrolling = (
  _list: RefObject<{ getScrollableNode: () => unknown } | null>,
  _turning: Turning,
) => {}
