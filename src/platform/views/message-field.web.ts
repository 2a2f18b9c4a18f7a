import type * as native from './message-field'

export const growing: typeof native.growing = { fieldSizing: 'content', outlineStyle: 'none' } as object

export const goesOnAtEnd: typeof native.goesOnAtEnd = {
  onFocus: ({ target }: { target: HTMLInputElement }) => {
    const { value } = target
    target.value = '' // a field for an e-mail address can't be told where its caret is
    target.value = value
  },
} as object

export const keepsFocus: typeof native.keepsFocus = {
  onMouseDown: (event: MouseEvent) => event.preventDefault(),
} as object

export const apart: typeof native.apart = { contain: 'strict', inset: 0, position: 'absolute' } as object
