import { useEffectEvent, useLayoutEffect, useState } from 'react'
import { LOWEST } from './field-sizes'
import type * as native from './use-field-text'

const hush = (event: Event) => event.stopPropagation()

/**
 * Letters stand in the browser's field by themselves. React hears of none: it would take the rest of the frame to look
 * who listens.
 */
export const useFieldText: typeof native.useFieldText = (composition, onSend) => {
  const [isLong, setIsLong] = useState(false)
  const send = useEffectEvent(onSend)

  useLayoutEffect(() => {
    const field = composition.field.current?.view
    if (!(field instanceof HTMLTextAreaElement)) return
    const press = (event: KeyboardEvent) => {
      if (event.key !== 'Enter' || event.shiftKey || event.isComposing) return // composed signs are confirmed with it, too
      event.preventDefault()
      send()
    }
    const end = new AbortController()
    const { signal } = end
    for (const type of ['keydown', 'keypress', 'input', 'keyup']) field.addEventListener(type, hush, { signal })
    field.addEventListener('keydown', press, { signal })
    field.addEventListener('input', () => composition.write(field.value), { signal })
    const following = composition.text$.subscribe((text) => {
      if (field.value !== text) field.value = text
      setIsLong(text !== '' && field.scrollHeight > LOWEST)
    })
    return () => {
      end.abort()
      following.unsubscribe()
    }
  }, [composition])
  return { text: {}, isLong }
}
