import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'

/**
 * Who wants to reach others shows something of themselves first: who is known to have no photo or video is asked to add
 * one, and `act` follows when they have. For all others it runs at once. Tells whether it did.
 */
export const requirePhotoOrVideo = (act: () => void, onAsked?: () => void) => {
  const { selectors, actions } = context.currentUser
  if (selectors.media?.length === 0) {
    onAsked?.()
    Navigator.navigate(RootRoutes.AddContent, { onComplete: act })
    return false
  }
  if (!selectors.media) void outcomeOf(actions.fetchUserMedia, undefined, { isInBackground: true })
  act()
  return true
}
