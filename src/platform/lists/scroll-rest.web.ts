import type * as native from './scroll-rest'

/** Browsers don't tell a finger from a wheel: the list has come to rest, whatever moved it. */
export const onScrollRest: typeof native.onScrollRest = (list, react) => {
  const view: unknown = list?.getScrollableNode()
  if (!(view instanceof HTMLElement)) return () => {}
  const rest = () => react(view.scrollTop)
  view.addEventListener('scrollend', rest)
  return () => view.removeEventListener('scrollend', rest)
}
