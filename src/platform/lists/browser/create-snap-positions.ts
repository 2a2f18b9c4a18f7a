/**
 * Creates the positions where a vertical list can stop: the current page, the previous one and the next one. A strong
 * flick therefore can't skip a page.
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
      // Each page keeps its own snap element. If the element of the current page moved, the browser would scroll the
      // list.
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
