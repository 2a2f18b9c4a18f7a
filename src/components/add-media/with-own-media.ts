import { context } from '@/core/context'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'

/**
 * Who wants to reach others shows something of themselves first. Runs `act` at once for a user who has a photo or video;
 * everybody else is asked to add one, and `act` follows when they have. Tells whether it ran at once.
 */
export const withOwnMedia = (act: () => void, onAsked?: () => void) => {
  const { selectors, actions } = context.currentUser
  if (selectors.media.length > 0) {
    act()
    return true
  }
  actions.fetchUserMedia() // the read at the start may have failed; then the next press knows
  onAsked?.()
  Navigator.navigate(RootRoutes.AddContent, { onComplete: act })
  return false
}
