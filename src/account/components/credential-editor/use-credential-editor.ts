import { useRef, useState } from 'react'
import type { ActionOutcome } from '@/core/framework'
import { useCloseScreen } from '@/navigation/use-close-screen'
import { useCredentialSaveButton } from '../use-save-button'

interface CredentialEditor {
  /** The current e-mail address. Undefined if the user edits the password. */
  stored?: string
  /** Returns an error message if the text is invalid. Invalid texts aren't sent to the server. */
  errorOf: (text: string) => string | undefined
  change: (text: string) => Promise<ActionOutcome>
  /** Returns the error message for a failure of `change`. */
  reasonOfFailure: () => string
}

/** Edits the e-mail address or the password. Closes the screen after a success, and shows an error after a failure. */
export const useCredentialEditor = ({ stored = '', errorOf, change, reasonOfFailure }: CredentialEditor) => {
  const close = useCloseScreen()
  const before = useRef(stored).current
  const [text, setText] = useState(before)
  const [error, setError] = useState('')
  const [isSavable, setIsSavable] = useState(false)
  const [isBusy, setIsBusy] = useState(false)
  const isSending = useRef(false) // a ref, because the state `isBusy` changes too late to ignore a double press

  const save = async () => {
    if (isSending.current || !isSavable) return
    const typed = text.trim()
    if (typed !== '' && typed === before) return close()
    const objection = errorOf(typed)
    setError(objection ?? '')
    setIsSavable(!objection)
    if (objection) return

    isSending.current = true
    setIsBusy(true)
    const outcome = await change(typed)
    isSending.current = false
    setIsBusy(false)
    if (outcome === 'done') close()
    if (outcome === 'failed') setError(reasonOfFailure())
  }
  useCredentialSaveButton(save, isSavable && !isBusy)

  return {
    value: text,
    validationError: error,
    readOnly: isBusy,
    onSubmitEditing: save,
    onValueChange: (typed: string) => {
      setText(typed)
      setError('')
      setIsSavable(true)
    },
  }
}
