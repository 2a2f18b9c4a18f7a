import type * as native from './swallow-press'

const swallow = (event: Event) => {
  event.stopPropagation()
  event.preventDefault()
}

export const swallowPress: typeof native.swallowPress = () => {
  const stop = () => setTimeout(() => window.removeEventListener('click', swallow, true)) // the click comes after it
  window.addEventListener('click', swallow, true)
  for (const end of ['pointerup', 'pointercancel']) window.addEventListener(end, stop, { capture: true, once: true })
}
