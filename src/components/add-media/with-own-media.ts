import { filter, merge, take, takeUntil } from 'rxjs'
import { context } from '@/context'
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
 * Who wants to reach others shows something of themselves first. Runs `act` at once for a user who has a photo or video, and
 * tells so. Who has none is asked to add one, and `act` follows when they have. Where that isn't known yet it is read before.
 */
export const withOwnMedia = (act: () => void, onAsked?: () => void) => {
  const { selectors } = context.currentUser
  if (selectors.media.length > 0) {
    act()
    return true
  }
  const ask = () => {
    onAsked?.()
    Navigator.navigate(RootRoutes.AddContent, { onComplete: act })
    return false
  }
  if (selectors.areMediaKnown) return ask()

  reading ??= readOwnMedia()
  const found$ = selectors.media$.pipe(filter((media) => media.length > 0))
  merge(reading, found$)
    .pipe(take(1), takeUntil(ownerChanged$))
    .subscribe(() => (selectors.media.length > 0 ? act() : ask()))
  return false
}
