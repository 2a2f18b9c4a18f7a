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

/** In ms. The longest time to wait for the number of superlikes that the user has left. */
const LONGEST_CHECK = 5 * SECOND
/** In ms after sending. From then on, a failed superlike only shows an alert, and doesn't open the shop. */
const LONGEST_WAIT = 10 * SECOND

const showFailure = () => showAlert(strings.error, strings['superlike-error'])

/** Opens the shop for superlikes. If the person's profile isn't visible any more, shows an alert instead. */
const sellSuperlike = (attendeeId: string) => {
  if (!isProfileVisible(attendeeId)) return showFailure()
  const onSuccess = () => void sendSuperlike(attendeeId)
  Navigator.navigate(RootRoutes.BuyPower, { type: PurchaseType.SuperLike, onSuccess })
}

const sendSuperlike = async (attendeeId: string) => {
  const { myLikes, superlikes } = context
  const sentAt = Date.now()
  const outcome = await outcomeOf(myLikes.actions.superlikeUser, { attendeeId })
  // Checks the superlikes, because the server may have saved this superlike despite the error.
  const hasArrived = myLikes.selectors.isSuperlikedByMe(attendeeId)
  if (outcome !== 'failed' || hasArrived) return

  // Fetches the number of superlikes that the user has left. If it is 0, this explains the failure.
  const checked = outcomeOf(superlikes.actions.fetchSuperlikesBalance, undefined)
  await firstValueFrom(race(checked, timer(LONGEST_CHECK)))
  const isAwaited = Date.now() - sentAt < LONGEST_WAIT
  if (superlikes.selectors.balance === 0 && isAwaited) sellSuperlike(attendeeId)
  else showFailure()
}

/** Sends a superlike. Before that, the user may have to add a photo or video, or to buy superlikes. */
export const handleSuperlike = (attendeeId: string) =>
  requirePhotoOrVideo(
    () => {
      if (context.superlikes.selectors.balance === 0) sellSuperlike(attendeeId)
      else void sendSuperlike(attendeeId)
    },
    () => Annals.trackEvent(AnnalsEvents.SuperlikeWithoutMediaPressed, { attendeeId, screen: RootRoutes.Profile }),
  )
