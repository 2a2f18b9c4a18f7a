import { useEffect } from 'react'
import { context } from '@/context'
import { repeatUntilDone } from '@/core/retries'
import { useIsScreenFocused, useStream } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { ContactRoutes } from '@/navigation/routes'

/**
 * Opens the list of chats if the user can't see the group on the focused screen. Waits until the server has confirmed
 * this.
 */
export const useCloseIfGroupMissing = (isKnown: boolean) => {
  const { selectors, actions } = context.groupChats
  const isSignedIn = useStream(selectors.user$).id !== ''
  const isLost = useIsScreenFocused() && !isKnown && isSignedIn

  useEffect(() => {
    if (!isLost) return
    const looking = repeatUntilDone(actions.getMyGroup, undefined).subscribe({
      complete: () => Navigator.navigate(ContactRoutes.Contacts),
    })
    return () => looking.unsubscribe()
  }, [isLost, actions])
}
