/**
 * A strong flick throws a list past a stop before the browser looks for one, above all when frames are late. So there is none
 * beyond the next page until a finger comes again.
 */
export const createSnapPositions = (view: HTMLElement, content: Element) => {
  const stops = [0, 1, 2].map(() => document.createElement('div'))
  for (const stop of stops) {
    stop.style.cssText =
      'position: absolute; height: 1px; width: 1px; scroll-snap-align: start; scroll-snap-stop: always'
  }
  content.append(...stops)

  const place = () => {
    const size = view.clientHeight
    const page = Math.round(view.scrollTop / size)
    const pages = Math.round(content.clientHeight / size)
    for (const near of [page - 1, page, page + 1]) {
      // Each page has a stop of its own, so that the one at rest doesn't move: the list would follow it.
      const stop = stops[(near + stops.length) % stops.length]
      if (!stop) continue
      stop.hidden = near < 0 || near >= pages
      stop.style.top = `${near * size}px`
    }
  }
  const resizing = new ResizeObserver(place)
  resizing.observe(content)
  view.addEventListener('pointerdown', place)
  view.addEventListener('scrollend', place)

  return () => {
    resizing.disconnect()
    view.removeEventListener('pointerdown', place)
    view.removeEventListener('scrollend', place)
    for (const stop of stops) stop.remove()
  }
}
