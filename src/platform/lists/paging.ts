import { type RefObject, useEffectEvent, useLayoutEffect } from 'react'
import type { ScrollViewInstance, ViewStyle } from 'react-native'
import { onApplicationStateChange } from '../device/app-state'

interface PagedList {
  pagingEnabled: boolean
  style?: ViewStyle
}

/** Lets a list stop at each of its pages. */
export const horizontalPagingProps: PagedList = { pagingEnabled: true }
export const verticalPagingProps = horizontalPagingProps

/** For each page of such a list. */
export const horizontalPageStyle: ViewStyle = {}
export const verticalPageStyle = horizontalPageStyle
/** For one that leaves room for its neighbours beside it. */
export const centredPageStyle = horizontalPageStyle

/** Android leaves a list between two pages that is switched off while a finger pulls it. */
export const canScrollWhenCovered: boolean = true

/**
 * Puts a list to its page, which begins at `findFirstVisibleIndex`, when it is seen again: what covered it, or the way to the home
 * screen, may have taken it from the finger between two, and Android leaves it there.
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
  /** False while something else is in front. */
  isActive: boolean
  /** The list's own unless told. */
  pageSize?: number
  /** Its `onScroll` asks for nothing but the nearest page. */
  onlyPages?: boolean
}

/** In a browser there are more ways to turn a page than a finger. */
export const usePagedScrolling = (
  _list: RefObject<{ getScrollableNode: () => unknown } | null>,
  _turning: Turning,
) => {}
