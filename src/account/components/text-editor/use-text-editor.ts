import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'

interface TextEditor {
  /** The initial text. The editor ignores later changes of this value. */
  stored: string
  /** Returns an error message, or undefined if the text can be saved. */
  errorOf: (text: string) => string | undefined
  save: (text: string) => void
}

/** Returns the state of a text editor. `onSave` saves the text and closes the screen, if the text is valid. */
export const useTextEditor = ({ stored, errorOf, save }: TextEditor) => {
  const navigation = useNavigation()
  const [text, setText] = useState(stored)
  const [error, setError] = useState('')

  return {
    text,
    error,
    onChangeText: (typed: string) => {
      setError('')
      setText(typed)
    },
    onSave: () => {
      const objection = errorOf(text)
      if (objection) return setError(objection)
      save(text.trim())
      navigation.goBack()
    },
  }
}
