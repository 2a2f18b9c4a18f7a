import { useState } from 'react'

/** One entry of a form: what was typed, and what is wrong with it once somebody has had the chance to get it right. */
export const useValidatedField = (isValid: (text: string) => boolean, invalidText: string) => {
  const [text, setText] = useState('')
  const [error, setError] = useState('')
  const value = text.trim()

  return {
    /** As typed, with blanks at the ends. */
    text,
    value,
    error,
    setError,
    onChangeText: (typed: string) => {
      setText(typed)
      if (isValid(typed.trim())) setError('')
    },
    onBlur: () => setError(value === '' || isValid(value) ? '' : invalidText),
    /** An error from the attempt before goes, too. */
    check: () => {
      setError(isValid(value) ? '' : invalidText)
      return isValid(value)
    },
  }
}
