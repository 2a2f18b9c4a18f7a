import { firstValueFrom, race, timer } from 'rxjs'
import { requirePhotoOrVideo } from '@/components/add-media/require-photo-or-video'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { PurchaseType } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { SECOND } from '@/core/utilities/duration'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'
import { isProfileVisible } from './is-profile-visible'

/** Somebody waits to hear what has become of their superlike. */
const LONGEST_CHECK = 5 * SECOND
/** Whoever hears of it later does something else by then. */
const LONGEST_WAIT = 10 * SECOND

const tellFailure = () => showAlert(strings.error, strings['superlike-error'])

/** The shop doesn't say for whom the superlike is. The profile behind it does. */
const sellSuperlike = (attendeeId: string) => {
  if (!isProfileVisible(attendeeId)) return tellFailure()
  const onSuccess = () => void sendSuperlike(attendeeId)
  Navigator.navigate(RootRoutes.BuyPower, { type: PurchaseType.SuperLike, onSuccess })
}

const sendSuperlike = async (attendeeId: string) => {
  const { myLikes, superlikes } = context
  const sentAt = Date.now()
  const outcome = await outcomeOf(myLikes.actions.superlikeUser, { attendeeId })
  const hasArrived = myLikes.selectors.isSuperlikedByMe(attendeeId) // perhaps, as far as anybody knows
  if (outcome !== 'failed' || hasArrived) return

  const checked = outcomeOf(superlikes.actions.fetchSuperlikesBalance, undefined) // there may be fewer than the phone counts
  await firstValueFrom(race(checked, timer(LONGEST_CHECK)))
  const isAwaited = Date.now() - sentAt < LONGEST_WAIT
  if (superlikes.selectors.balance === 0 && isAwaited) sellSuperlike(attendeeId)
  else tellFailure()
}

/** Superlikes somebody: after an own photo or video, and after a purchase where it is known that no superlike is left. */
export const handleSuperlike = (attendeeId: string) =>
  requirePhotoOrVideo(
    () => {
      if (context.superlikes.selectors.balance === 0) sellSuperlike(attendeeId)
      else void sendSuperlike(attendeeId)
    },
    () => Annals.trackEvent(AnnalsEvents.SuperlikeWithoutMediaPressed, { attendeeId, screen: RootRoutes.Profile }),
  )
