import { api } from '@/api/rest'
import { UserPersonalTagType, UserTagType } from '@/core/enums'
import { errorText, statusOf } from '@/core/errors'
import { createUseCase } from '@/core/framework'
import { DislikeLikeMessages, Logger, LoggerServices } from '@/core/logger'
import { untilAnswered } from '@/core/second-chances'
import type { Work } from '@/core/work'
import { inOrderOfPerson } from '../../people/one-person'
import type { MyLikesDeps } from '../my-likes-reducers'

const postTag = (tag: UserTagType.Like | UserTagType.Dislike) => (me: string, userId: string) =>
  api.user(me).targeted(userId).tags.post$({ tag })

const putSuperlike = (me: string, userId: string) =>
  api.user(me).owned.tags.personal.apply(userId).put$({ tag: UserPersonalTagType.Superlike })

/** A like goes out whenever there is a network. A superlike costs something: it's sent a second time at most. */
const opinions = {
  like: { send: postTag(UserTagType.Like), retry: untilAnswered(), failure: DislikeLikeMessages.SendLikeError },
  superlike: { send: putSuperlike, retry: untilAnswered(1), failure: DislikeLikeMessages.SendSuperLikeError },
  dislike: {
    send: postTag(UserTagType.Dislike),
    retry: undefined, // the feed does it again
    failure: DislikeLikeMessages.SendDislikeError,
  },
}

interface Opinion {
  userId: string
  opinion: keyof typeof opinions
}

/** Whatever the signed-in person thinks of somebody arrives in the order in which they thought so. */
export const { action: sendOpinionAction } = createUseCase(
  'my-likes.send-opinion',
  inOrderOfPerson(async ({ userId, opinion }: Opinion, { deps, request }: Work<MyLikesDeps>) => {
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
