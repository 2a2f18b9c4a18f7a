import type * as native from './keyboard'

/** A phone's browser doesn't tell of its keyboard, but the part of the page in sight gets lower by it. */
export const onKeyboardHeight: typeof native.onKeyboardHeight = (listener) => {
  const viewport = globalThis.visualViewport
  const measure = () => {
    if (viewport?.scale === 1) listener(Math.max(0, Math.round(window.innerHeight - viewport.height)))
  }
  viewport?.addEventListener('resize', measure)
  return () => viewport?.removeEventListener('resize', measure)
}
