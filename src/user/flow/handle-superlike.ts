import { withOwnMedia } from '@/components/add-media/with-own-media'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { PurchaseType } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { Navigator } from '@/navigation/navigator'
import { RootRoutes } from '@/navigation/routes'
import { showAlert } from '@/platform/dialogs/alert'
import { strings } from '@/resources/strings'

const sendSuperlike = async (attendeeId: string) => {
  const { actions, selectors } = context.myLikes
  const outcome = await outcomeOf(actions.superlikeUser, { attendeeId })
  const hasArrived = selectors.isSuperlikedByMe(attendeeId) // perhaps, as far as anybody knows
  if (outcome === 'failed' && !hasArrived) showAlert(strings.error, strings['superlike-error'])
}

/** Superlikes somebody: after an own photo or video, and after a purchase where no superlike is left. */
export const handleSuperlike = (attendeeId: string) =>
  withOwnMedia(
    () => {
      if (context.superlikes.selectors.balance > 0) return void sendSuperlike(attendeeId)
      const onSuccess = () => void sendSuperlike(attendeeId)
      Navigator.navigate(RootRoutes.BuyPower, { type: PurchaseType.SuperLike, onSuccess })
    },
    () => Annals.trackEvent(AnnalsEvents.SuperlikeWithoutMediaPressed, { attendeeId, screen: RootRoutes.Profile }),
  )
