import { createUseCase } from '@/core/framework'
import { DislikeLikeMessages, Logger, LoggerServices } from '@/core/logger'
import { getServerDate } from '@/core/server-time'
import { inOrder, type Work } from '@/core/work'
import { isSuperlike } from '../../people/user-event'
import type { MyLikesDeps } from '../my-likes-reducers'
import { isLikedByMe } from '../my-likes-state'
import { dislikeUserAction } from './dislike-user'
import { likeUserAction } from './like-user'
import { superlikeUserAction } from './superlike-user'

// If the server offers a person again after a like or dislike, it has probably lost the like or dislike. The phone then
// sends it again.

/** In ms. The server has this much time to process a like or dislike before the phone sends it again. */
const A_WHILE = 10_000

interface Offered {
  weightedIds: string[]
}

const logAgain = (message: DislikeLikeMessages, attendeeId: string) =>
  Logger.log({ service: LoggerServices.Likes, message, payload: { attendeeId } })

export const { action: checkLikedUsersAction } = createUseCase(
  'my-likes.check-liked-users',
  inOrder(({ weightedIds }: Offered, { deps }: Work<MyLikesDeps>) => {
    for (const userId of weightedIds) {
      const like = deps.getState().people.get(userId)
      if (!like || getServerDate() - like.timestamp <= A_WHILE) continue
      if (!isSuperlike(like)) {
        likeUserAction({ userId, isRepeated: true })
        logAgain(DislikeLikeMessages.SendLikeAgain, userId)
      } else if (!like['event-id'] && !deps.sentSuperlikes.has(userId)) {
        superlikeUserAction({ attendeeId: userId, isRepeated: true })
        logAgain(DislikeLikeMessages.SendSuperLikeAgain, userId)
      }
    }
  }),
)

export const { action: checkDislikedUsersAction } = createUseCase(
  'my-likes.check-disliked-users',
  inOrder(({ weightedIds }: Offered, { deps }: Work<MyLikesDeps>) => {
    for (const userId of weightedIds) {
      const { dislikes } = deps.getState()
      const time = dislikes.get(userId)
      if (time === undefined || Date.now() - time <= A_WHILE || isLikedByMe(deps.getState(), userId)) continue
      dislikeUserAction({ userId })
      logAgain(DislikeLikeMessages.SendDislikeAgain, userId)
    }
  }),
)
