import type * as native from './keyboard'

/** Not all browsers report the keyboard's height, so this measures how much of the page the keyboard covers. */
export const onKeyboardHeight: typeof native.onKeyboardHeight = (listener) => {
  const viewport = globalThis.visualViewport
  const measure = () => {
    if (viewport?.scale === 1) listener(Math.max(0, Math.round(window.innerHeight - viewport.height)))
  }
  viewport?.addEventListener('resize', measure)
  return () => viewport?.removeEventListener('resize', measure)
}
