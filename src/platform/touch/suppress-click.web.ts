import type * as native from './suppress-click'

/** In ms. Browsers may send the click this long after the end of a touch. */
const LATEST_CLICK = 300

const swallow = (event: Event) => {
  event.stopPropagation()
  event.preventDefault()
}

export const suppressClick: typeof native.suppressClick = () => {
  const end = new AbortController()
  const options = { capture: true, signal: end.signal }
  const stop = () => end.abort()
  window.addEventListener('click', swallow, options)
  for (const next of ['pointerdown', 'keydown']) window.addEventListener(next, stop, options)
  for (const lifting of ['pointerup', 'pointercancel'])
    window.addEventListener(lifting, () => setTimeout(stop, LATEST_CLICK), options)
}
