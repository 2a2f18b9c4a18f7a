import type * as native from './message-field'

export const growing: typeof native.growing = { fieldSizing: 'content', outlineStyle: 'none' } as object

export const isSendKey: typeof native.isSendKey = (event) => {
  const { key, shiftKey, isComposing } = event.nativeEvent as Partial<KeyboardEvent>
  if (key !== 'Enter' || shiftKey || isComposing) return false // composed signs are confirmed with it, too
  event.preventDefault()
  return true
}

export const keepsFocus: typeof native.keepsFocus = {
  onMouseDown: (event: MouseEvent) => event.preventDefault(),
} as object
