import type * as native from './typing'

/** In ms. If the text in the field doesn't change for this time, the user has stopped typing. */
const PAUSE = 2000

const textInField = () => {
  const field = globalThis.document?.activeElement
  return field && 'value' in field ? String(field.value) : ''
}

export const whenNotTyping: typeof native.whenNotTyping = (callback) => {
  let waiting: ReturnType<typeof setTimeout> | undefined
  const look = (before?: string) => {
    const text = textInField()
    if (text === '' || text === before) callback()
    else waiting = setTimeout(look, PAUSE, text)
  }
  look()
  return () => clearTimeout(waiting)
}
