import { UserEventType } from '@/core/enums'
import { type ActionOptions, createUseCase, outcomeOf } from '@/core/framework'
import { getServerDate } from '@/core/server-time'
import { sideBySide, type Work } from '@/core/work'
import type { UserEvent } from '../../people/user-event'
import { storeLastLikedPerson } from '../last-liked-person'
import type { MyLikesDeps } from '../my-likes-reducers'
import { sendLikeOrDislikeAction } from './send-opinion'

/** Creates a temporary event for a like. The server's own event replaces it later. */
export const createLikeEvent = (me: string, userId: string): UserEvent => ({
  'event-id': '',
  type: UserEventType.MyLike,
  'holder-id': userId,
  'user-id': me,
  timestamp: getServerDate(),
  stack: 0,
  stale: true,
})

interface LikeUser extends ActionOptions {
  userId: string
  /** Whether the like is sent again, because the server may not have received it. */
  isRepeated?: boolean
}

/** Adds the like at once, even offline. The like stays on the phone even if the server refuses it. */
export const { action: likeUserAction } = createUseCase(
  'my-likes.like-user',
  sideBySide(async ({ userId, isRepeated = false }: LikeUser, work: Work<MyLikesDeps>) => {
    const { deps, label, request, hasFailed } = work
    deps.addMyLike(label, { userId, event: createLikeEvent(deps.getCurrentUserId(), userId) })
    const forgetLastLike = isRepeated ? () => {} : storeLastLikedPerson(userId)
    if ((await request(() => outcomeOf(sendLikeOrDislikeAction, { userId, opinion: 'like' }))) !== 'failed') return
    forgetLastLike()
    hasFailed()
  }),
)
