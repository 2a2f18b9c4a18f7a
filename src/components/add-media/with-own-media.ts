import { filter, merge, take, takeUntil } from 'rxjs'
import { context } from '@/core/context'
import { outcomeOf } from '@/core/framework'
import { ownerChanged$ } from '@/core/work'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'

let reading: Promise<void> | undefined

/** Once for all that wait for it. The start's own read may replace one, which then tells nothing. */
const readOwnMedia = async () => {
  const read = () => outcomeOf(context.currentUser.actions.fetchUserMedia, undefined)
  if ((await read()) === 'abandoned') await read()
  reading = undefined
}

/**
 * Who wants to reach others shows something of themselves first. Runs `act` at once for a user who is known to have a photo
 * or video. For everybody else these are read again before: who has none is asked to add one, and `act` follows when they
 * have. Tells whether it ran at once.
 */
export const withOwnMedia = (act: () => void, onAsked?: () => void) => {
  const { selectors } = context.currentUser
  if (selectors.media.length > 0) {
    act()
    return true
  }
  reading ??= readOwnMedia()
  const found$ = selectors.media$.pipe(filter((media) => media.length > 0))
  merge(reading, found$)
    .pipe(take(1), takeUntil(ownerChanged$))
    .subscribe(() => {
      if (selectors.media.length > 0) return act()
      onAsked?.()
      Navigator.navigate(RootRoutes.AddContent, { onComplete: act })
    })
  return false
}
