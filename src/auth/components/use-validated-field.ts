import { useState } from 'react'

/**
 * The state of a text field. If the text is invalid, an error appears when the user leaves the field or submits the
 * form, not while typing.
 */
export const useValidatedField = (isValid: (text: string) => boolean, invalidText: string) => {
  const [text, setText] = useState('')
  const [error, setError] = useState('')
  const value = text.trim()

  return {
    /** The text as the user has typed it. `value` is the same text without spaces at both ends. */
    text,
    value,
    error,
    setError,
    onChangeText: (typed: string) => {
      setText(typed)
      if (isValid(typed.trim())) setError('')
    },
    onBlur: () => setError(value === '' || isValid(value) ? '' : invalidText),
    /** Returns whether the value is valid, and shows or removes the error. */
    check: () => {
      setError(isValid(value) ? '' : invalidText)
      return isValid(value)
    },
  }
}
