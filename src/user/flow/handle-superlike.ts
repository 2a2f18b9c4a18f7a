import { firstValueFrom, race, timer } from 'rxjs'
import { withOwnMedia } from '@/components/add-media/with-own-media'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { PurchaseType } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { SECOND } from '@/core/utilities/duration'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'

/** Somebody waits to hear what has become of their superlike. */
const LONGEST_CHECK = 5 * SECOND

const sellSuperlike = (attendeeId: string) => {
  const onSuccess = () => void sendSuperlike(attendeeId)
  Navigator.navigate(RootRoutes.BuyPower, { type: PurchaseType.SuperLike, onSuccess })
}

const sendSuperlike = async (attendeeId: string) => {
  const { myLikes, superlikes } = context
  const outcome = await outcomeOf(myLikes.actions.superlikeUser, { attendeeId })
  const hasArrived = myLikes.selectors.isSuperlikedByMe(attendeeId) // perhaps, as far as anybody knows
  if (outcome !== 'failed' || hasArrived) return

  const checked = outcomeOf(superlikes.actions.fetchSuperlikesBalance, undefined) // there may be fewer than the phone counts
  await firstValueFrom(race(checked, timer(LONGEST_CHECK)))
  if (superlikes.selectors.balance === 0) sellSuperlike(attendeeId)
  else showAlert(strings.error, strings['superlike-error'])
}

/** Superlikes somebody: after an own photo or video, and after a purchase where it is known that no superlike is left. */
export const handleSuperlike = (attendeeId: string) =>
  withOwnMedia(
    () => {
      if (context.superlikes.selectors.balance === 0) sellSuperlike(attendeeId)
      else void sendSuperlike(attendeeId)
    },
    () => Annals.trackEvent(AnnalsEvents.SuperlikeWithoutMediaPressed, { attendeeId, screen: RootRoutes.Profile }),
  )
