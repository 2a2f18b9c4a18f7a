import { useLayoutEffect } from 'react'
import type * as native from './use-field-text'

/** Letters stand in the browser's field by themselves. React would take the rest of their frame to put them there again. */
export const useFieldText: typeof native.useFieldText = (composition) => {
  useLayoutEffect(() => {
    const field = composition.field.current?.view
    if (!(field instanceof HTMLTextAreaElement)) return
    const write = (event: Event) => {
      event.stopPropagation()
      composition.write(field.value)
    }
    field.addEventListener('input', write)
    const following = composition.text$.subscribe((text) => {
      if (field.value !== text) field.value = text
    })
    return () => {
      field.removeEventListener('input', write)
      following.unsubscribe()
    }
  }, [composition])
  return {}
}
