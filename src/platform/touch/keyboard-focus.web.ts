import type * as native from './keyboard-focus'

const FRAMES = 10

/** Focuses an element. A new element can't get the focus before its layout, so this tries again in the next frames. */
const focus = (target: unknown, frames = FRAMES) => {
  if (!(target instanceof HTMLElement) || !target.isConnected) return
  target.focus({ preventScroll: true })
  if (document.activeElement !== target && frames > 0) requestAnimationFrame(() => focus(target, frames - 1))
}

export const moveFocusInto: typeof native.moveFocusInto = (view) => {
  const before = document.activeElement
  const target = view instanceof HTMLElement ? view : null
  focus(target)
  return () => {
    const { activeElement } = document
    const isElsewhere = activeElement !== document.body && !target?.contains(activeElement)
    if (!isElsewhere) focus(before)
  }
}

export const focusField: typeof native.focusField = (field) => focus(field)

export const isFocusedByKeyboard: typeof native.isFocusedByKeyboard = (target) =>
  target instanceof Element && target.matches(':focus-visible')
