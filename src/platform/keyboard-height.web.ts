import type * as native from './keyboard-height'

/** Browsers lay the keyboard over the page and only make the visible part of it smaller. */
export const onKeyboardHeight: typeof native.onKeyboardHeight = (listener) => {
  const visible = globalThis.visualViewport
  if (!visible) return () => {}
  const tell = () => listener(Math.max(0, Math.round(window.innerHeight - visible.height * visible.scale)))
  visible.addEventListener('resize', tell)
  return () => visible.removeEventListener('resize', tell)
}
