import { Annals, AnnalsEvents } from '@/core/analytics'
import { type ActionOptions, createUseCase, outcomeOf } from '@/core/framework'
import { sideBySide, type Work } from '@/core/work'
import { isSuperlike } from '../../people/user-event'
import type { MyLikesDeps } from '../my-likes-reducers'
import { createLikeEvent } from './like-user'
import { sendLikeOrDislikeAction } from './send-opinion'

interface SuperlikeUser extends ActionOptions {
  attendeeId: string
  /** It may have been lost when the application ended. */
  isRepeated?: boolean
}

/** The superlike counts from now on, until it is refused. */
export const { action: superlikeUserAction } = createUseCase(
  'my-likes.superlike-user',
  sideBySide(async ({ attendeeId, isRepeated = false }: SuperlikeUser, work: Work<MyLikesDeps>) => {
    const { deps, label, request, hasFailed } = work
    const held = deps.getState().people.get(attendeeId)
    if (isSuperlike(held) && !isRepeated) return
    deps.sentSuperlikes.add(attendeeId)
    const event = { ...createLikeEvent(deps.getCurrentUserId(), attendeeId), payload: { meta: { super: true } } }
    deps.addMyLike(label, { userId: attendeeId, event })

    const outcome = await request(() =>
      outcomeOf(sendLikeOrDislikeAction, { userId: attendeeId, opinion: 'superlike' }),
    )
    if (outcome !== 'failed') return Annals.trackEvent(AnnalsEvents.SendSuperlike, { attendeeId })
    hasFailed()
    if (deps.sentSuperlikes.has(attendeeId)) return // it may have arrived all the same
    if (held && !isSuperlike(held)) deps.putBack(label, { userId: attendeeId, event: held })
    else deps.remove(label, { userId: attendeeId })
  }),
)
