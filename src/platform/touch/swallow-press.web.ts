import type * as native from './swallow-press'

const swallow = (event: Event) => {
  event.stopPropagation()
  event.preventDefault()
}

export const swallowPress: typeof native.swallowPress = () => {
  const end = new AbortController()
  const options = { capture: true, signal: end.signal }
  const stop = () => end.abort()
  window.addEventListener('click', swallow, options)
  window.addEventListener('pointerdown', stop, options) // a busy browser hears the next press before the timer
  for (const lifting of ['pointerup', 'pointercancel'])
    window.addEventListener(lifting, () => setTimeout(stop), options) // the click comes after it
}
