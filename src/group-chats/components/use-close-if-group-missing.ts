import { useEffect } from 'react'
import { context } from '@/context'
import { repeatUntilDone } from '@/core/retries'
import { useIsScreenFocused, useStream } from '@/hooks'
import { Navigator } from '@/navigation/navigator'
import { ContactRoutes } from '@/navigation/routes'

/**
 * Whoever looks at a group that is no longer there is led back to the other chats, as soon as the service has confirmed
 * that. Who has gone on from it, maybe to write to somebody, isn't disturbed.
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
