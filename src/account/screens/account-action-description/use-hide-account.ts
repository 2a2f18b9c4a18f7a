import { useState } from 'react'
import { context } from '@/context'
import { UserTagType } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'

/** `setHidden` hides the account or makes it visible again. It resolves with true if the change has succeeded. */
export const useHideAccount = () => {
  const [isBusy, setIsBusy] = useState(false)

  const setHidden = async (isHidden: boolean) => {
    const { actions } = context.currentUser
    setIsBusy(true)
    const change = isHidden ? actions.applyUserTag : actions.deleteUserTag
    const outcome = await outcomeOf(change, { tag: UserTagType.Hidden })
    setIsBusy(false)
    if (outcome === 'failed') showAlert(strings.error, strings['try-again'])
    return outcome === 'done'
  }
  return { isBusy, setHidden }
}
