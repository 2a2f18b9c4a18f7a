import { useEffectEvent, useLayoutEffect, useState } from 'react'
import { MIN_MESSAGE_FIELD_HEIGHT } from './message-field-sizes'
import type * as native from './use-message-field-text'

/**
 * In browsers, React doesn't control the text field. Key presses and input are handled here, because React's event
 * handling is slower.
 */
export const useMessageFieldText: typeof native.useMessageFieldText = (composition, onSend) => {
  const [isLong, setIsLong] = useState(false)
  const send = useEffectEvent(onSend)

  useLayoutEffect(() => {
    const field = composition.field.current?.view
    if (!(field instanceof HTMLTextAreaElement)) return
    const press = (event: KeyboardEvent) => {
      // In languages such as Japanese, Enter also confirms a word. Such a press doesn't send the text.
      if (event.key !== 'Enter' || event.shiftKey || event.isComposing) return
      event.preventDefault()
      send()
    }
    const end = new AbortController()
    const hear = <Type extends keyof DocumentEventMap>(type: Type, act?: (event: DocumentEventMap[Type]) => void) => {
      const take = (event: DocumentEventMap[Type]) => {
        if (event.target !== field) return
        event.stopPropagation()
        act?.(event)
      }
      document.addEventListener(type, take, { capture: true, signal: end.signal })
    }
    hear('keydown', press)
    hear('input', () => composition.write(field.value))
    hear('keypress')
    hear('keyup')
    const following = composition.text$.subscribe((text) => {
      if (field.value !== text) field.value = text
      setIsLong(text !== '' && field.scrollHeight > MIN_MESSAGE_FIELD_HEIGHT)
    })
    return () => {
      end.abort()
      following.unsubscribe()
    }
  }, [composition])
  // Only browsers get `rows`. On phones, `rows` is the maximum, so the field couldn't grow.
  return { text: { rows: 1 }, isLong }
}
