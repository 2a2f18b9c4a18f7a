import type * as native from './message-field'

export const growingFieldStyle: typeof native.growingFieldStyle = {
  fieldSizing: 'content',
  outlineStyle: 'none',
} as object

export const cursorAtEndProps: typeof native.cursorAtEndProps = {
  onFocus: ({ target }: { target: HTMLInputElement }) => {
    const { value } = target
    target.value = '' // a field for an e-mail address can't be told where its caret is
    target.value = value
  },
} as object

export const keepFocusProps: typeof native.keepFocusProps = {
  onMouseDown: (event: MouseEvent) => event.preventDefault(),
} as object

export const isolatedLayout: typeof native.isolatedLayout = {
  contain: 'strict',
  inset: 0,
  position: 'absolute',
} as object
