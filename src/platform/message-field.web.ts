import type * as native from './message-field'

export const growing: typeof native.growing = { fieldSizing: 'content', outlineStyle: 'none' } as object

export const isSendKey: typeof native.isSendKey = (event) => {
  const { key, shiftKey } = event.nativeEvent as { key: string; shiftKey?: boolean }
  if (key !== 'Enter' || shiftKey) return false
  event.preventDefault()
  return true
}

export const keepsFocus: typeof native.keepsFocus = {
  onMouseDown: (event: MouseEvent) => event.preventDefault(),
} as object
