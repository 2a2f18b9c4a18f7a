import type * as native from './scroll-end'

/** Browsers don't tell a finger from a wheel: the list has come to rest, whatever moved it. */
export const onScrollEnd: typeof native.onScrollEnd = (list, react) => {
  const view: unknown = list?.getScrollableNode()
  if (!(view instanceof HTMLElement)) return () => {}
  const rest = () => react(view.scrollTop)
  view.addEventListener('scrollend', rest)
  return () => view.removeEventListener('scrollend', rest)
}
