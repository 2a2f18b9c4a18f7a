import { useRef, useState } from 'react'
import type { ActionOutcome } from '@/core/framework'
import { useCloseScreen } from '@/navigation/use-close-screen'
import { useCredentialSaveButton } from '../use-save-button'

interface CredentialEditor {
  /** As it is now, if that may be shown. */
  stored?: string
  /** Why the back end needn't be asked. */
  objectionTo: (text: string) => string | undefined
  change: (text: string) => Promise<ActionOutcome>
  /** Why the back end has refused. */
  reasonOfFailure: () => string
}

/** Changes what the user signs in with. Only what becomes of its own request marks the field or closes the screen. */
export const useCredentialEditor = ({ stored = '', objectionTo, change, reasonOfFailure }: CredentialEditor) => {
  const close = useCloseScreen()
  const before = useRef(stored).current
  const [text, setText] = useState(before)
  const [error, setError] = useState('')
  const [isSavable, setIsSavable] = useState(false)
  const [isBusy, setIsBusy] = useState(false)
  const isSending = useRef(false) // a second press may come before the next drawing

  const save = async () => {
    if (isSending.current || !isSavable) return
    const typed = text.trim()
    if (typed !== '' && typed === before) return close()
    const objection = objectionTo(typed)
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
