import { context } from '@/context'
import { outcomeOf } from '@/core/framework'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'

/**
 * Calls `act` at once, or after the user has added a first photo or video. Returns whether `act` was called at once.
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
