import { mergeMap, throwError } from 'rxjs'
import { api } from '@/api/rest'
import { UserPersonalTagType, UserTagType } from '@/core/enums'
import { errorText, statusOf } from '@/core/errors'
import { createUseCase, type RetryStrategy } from '@/core/framework'
import { DislikeLikeMessages, Logger, LoggerServices } from '@/core/logger'
import { NetInfo } from '@/core/net-info'
import { retryUntilSuccess, stopRetriesWhenRefused, waitBeforeRetry } from '@/core/retries'
import type { Work } from '@/core/work'
import { runCallsInOrderPerPerson } from '../../people/run-calls-per-person'
import type { MyLikesDeps } from '../my-likes-reducers'

const postTag = (tag: UserTagType.Like | UserTagType.Dislike) => (me: string, userId: string) =>
  api.user(me).targeted(userId).tags.post$({ tag })

const putSuperlike = (me: string, userId: string) =>
  api.user(me).owned.tags.personal.apply(userId).put$({ tag: UserPersonalTagType.Superlike })

/**
 * Retries a superlike only once, because each superlike reduces the balance. Attempts without a network aren't counted.
 */
const onceMore: RetryStrategy = (error$) => {
  let sent = 0
  return error$.pipe(
    mergeMap((error) => {
      if (NetInfo.connectionState.isConnected !== false) sent += 1
      const isOver = statusOf(error) !== undefined || sent > 1
      return isOver ? throwError(() => error) : waitBeforeRetry()
    }),
  )
}

const opinions = {
  like: {
    send: postTag(UserTagType.Like),
    retry: stopRetriesWhenRefused(retryUntilSuccess),
    failure: DislikeLikeMessages.SendLikeError,
  },
  superlike: { send: putSuperlike, retry: onceMore, failure: DislikeLikeMessages.SendSuperLikeError },
  dislike: {
    send: postTag(UserTagType.Dislike),
    retry: undefined, // isn't retried here, because `checkDislikedUsers` sends a lost dislike again
    failure: DislikeLikeMessages.SendDislikeError,
  },
}

interface Opinion {
  userId: string
  opinion: keyof typeof opinions
}

/** Sends a like, superlike or dislike. Requests for the same person run one after another. */
export const { action: sendLikeOrDislikeAction } = createUseCase(
  'my-likes.send-opinion',
  runCallsInOrderPerPerson(async ({ userId, opinion }: Opinion, { deps, request }: Work<MyLikesDeps>) => {
    const { send, retry, failure } = opinions[opinion]
    try {
      await request((me) => send(me, userId), retry)
    } catch (error) {
      Logger.log({ service: LoggerServices.Likes, message: failure, payload: { error: errorText(error) } })
      if (opinion === 'superlike' && statusOf(error) !== undefined) deps.sentSuperlikes.delete(userId)
      throw error
    }
  }),
)
