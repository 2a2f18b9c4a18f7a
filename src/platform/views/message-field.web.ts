import type * as native from './message-field'

export const growingFieldStyle: typeof native.growingFieldStyle = {
  fieldSizing: 'content',
  outlineStyle: 'none',
} as object

export const cursorAtEndProps: typeof native.cursorAtEndProps = {
  onFocus: ({ target }: { target: HTMLInputElement }) => {
    const { value } = target
    target.value = '' // moves the cursor to the end; scripts can't move it directly in e-mail fields
    target.value = value
  },
} as object

export const keepFocusProps: typeof native.keepFocusProps = {
  onMouseDown: (event: MouseEvent) => event.preventDefault(),
} as object

export const independentLayoutStyle: typeof native.independentLayoutStyle = {
  contain: 'strict',
  inset: 0,
  position: 'absolute',
} as object
