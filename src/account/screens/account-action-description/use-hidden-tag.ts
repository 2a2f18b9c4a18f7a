import { useState } from 'react'
import { context } from '@/core/context'
import { UserTagType } from '@/core/enums'
import { promisifyAction } from '@/core/framework'
import { showAlert } from '@/platform/alert'
import { strings } from '@/resources/strings'

/** Hides the account or shows it again. Nobody is told that it is hidden before the back end has said so. */
export const useHiddenTag = () => {
  const [isBusy, setIsBusy] = useState(false)

  const setHidden = async (isHidden: boolean) => {
    const { selectors, actions } = context.currentUser
    setIsBusy(true)
    await promisifyAction(isHidden ? actions.applyUserTag : actions.deleteUserTag, { tag: UserTagType.Hidden })
    setIsBusy(false)
    const hasSignedOut = context.auth.selectors.userId === ''
    const isDone = !hasSignedOut && selectors.tags.includes(UserTagType.Hidden) === isHidden
    if (!isDone && !hasSignedOut) showAlert(strings.error, strings['try-again'])
    return isDone
  }
  return { isBusy, setHidden }
}
