import type * as native from './scroll-end'

/** Calls `react` with the vertical scroll position when scrolling has ended. Returns a function to unsubscribe. */
export const onScrollEnd: typeof native.onScrollEnd = (list, react) => {
  const view: unknown = list?.getScrollableNode()
  if (!(view instanceof HTMLElement)) return () => {}
  const rest = () => react(view.scrollTop)
  view.addEventListener('scrollend', rest)
  return () => view.removeEventListener('scrollend', rest)
}
