import { Annals, AnnalsEvents } from '@/core/analytics'
import { type ActionOptions, createUseCase, outcomeOf } from '@/core/framework'
import { sideBySide, type Work } from '@/core/work'
import { isSuperlike } from '../../people/user-event'
import type { MyLikesDeps } from '../my-likes-reducers'
import { createLikeEvent } from './like-user'
import { sendLikeOrDislikeAction } from './send-opinion'

interface SuperlikeUser extends ActionOptions {
  attendeeId: string
  /** Whether the superlike is sent again after a restart, because the server may not have received it. */
  isRepeated?: boolean
}

/** Adds the superlike optimistically, and removes it if the server responds with an error. */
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
    // Keeps the superlike if the server hasn't responded, because the request may have arrived.
    if (deps.sentSuperlikes.has(attendeeId)) return
    if (held && !isSuperlike(held)) deps.putBack(label, { userId: attendeeId, event: held })
    else deps.remove(label, { userId: attendeeId })
  }),
)
