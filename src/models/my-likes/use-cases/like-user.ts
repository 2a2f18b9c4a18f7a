import { UserEventType } from '@/core/enums'
import { type ActionOptions, createUseCase, outcomeOf } from '@/core/framework'
import { getServerDate } from '@/core/server-time'
import { sideBySide, type Work } from '@/core/work'
import type { UserEvent } from '../../people/user-event'
import { storeLastLikedPerson } from '../last-liked-person'
import type { MyLikesDeps } from '../my-likes-reducers'
import { sendLikeOrDislikeAction } from './send-opinion'

/** What is known of a like until the back end tells of it. */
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
  /** It was sent before, and doesn't seem to have arrived. */
  isRepeated?: boolean
}

/** The like counts from now on, also while there is no network. */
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
