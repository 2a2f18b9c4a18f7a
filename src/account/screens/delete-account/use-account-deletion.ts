import { useNavigation } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { outcomeOf } from '@/core/framework'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'

/** Deletes the account. If this succeeds, the user is signed out, which closes the account screens. */
export const useAccountDeletion = (reason: string) => {
  const navigation = useNavigation()
  const isRunning = useRef(false) // a ref, because the state changes too late to ignore a double press
  const [state, setState] = useState<'busy' | 'failed'>()

  const deleteAccount = async (reasonComment: string) => {
    if (isRunning.current) return
    isRunning.current = true
    setState('busy')
    Annals.trackEvent(AnnalsEvents.DeleteAccountReason, { reason, reasonComment })
    const outcome = await outcomeOf<void>(context.currentUser.actions.deleteUser, undefined)
    isRunning.current = false
    setState(outcome === 'failed' ? 'failed' : undefined)
    if (outcome === 'failed' && !navigation.isFocused())
      showAlert(strings['description-account-deletion'], strings['try-again'])
  }
  return { isBusy: state === 'busy', hasFailed: state === 'failed', deleteAccount }
}
