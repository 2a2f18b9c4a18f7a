import { useEffectEvent, useLayoutEffect, useState } from 'react'
import { MIN_MESSAGE_FIELD_HEIGHT } from './message-field-sizes'
import type * as native from './use-message-field-text'

/**
 * Letters stand in the browser's field by themselves. React hears of none, as their events end before they come to it: it
 * would take the rest of the frame to look who listens.
 */
export const useMessageFieldText: typeof native.useMessageFieldText = (composition, onSend) => {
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
  return { text: { rows: 1 }, isLong } // phones would take it for the most, and the field wouldn't grow
}
