import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'

interface TextEditor {
  /** Edited from here on; what becomes of it meanwhile doesn't touch what is typed. */
  stored: string
  /** Why the text can't be saved; nothing when it can. */
  objectionTo: (text: string) => string | undefined
  save: (text: string) => void
}

/** A text that is saved, and left, only when there is nothing to say against it. */
export const useTextEditor = ({ stored, objectionTo, save }: TextEditor) => {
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
      const objection = objectionTo(text)
      if (objection) return setError(objection)
      save(text.trim())
      navigation.goBack()
    },
  }
}
