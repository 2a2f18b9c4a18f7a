import { config } from '@/core/configuration'
import { type ActionOptions, createUseCase, outcomeOf } from '@/core/framework'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { sideBySide, type Work } from '@/core/work'
import { runWhenIdle } from '@/platform/timing/run-when-idle'
import type { MyLikesDeps } from '../my-likes-reducers'
import { isLikedByMe } from '../my-likes-state'
import { sendLikeOrDislikeAction } from './send-opinion'

/** Dislikes a person. Does nothing if the user already likes the person. */
export const { action: dislikeUserAction } = createUseCase(
  'my-likes.dislike-user',
  sideBySide(async ({ userId }: { userId: string } & ActionOptions, work: Work<MyLikesDeps>) => {
    const { deps, label, request, hasFailed } = work
    if (isLikedByMe(deps.getState(), userId)) return
    if (config.config.logger['track-dislike']) {
      runWhenIdle(() => Logger.log({ service: LoggerServices.Likes, message: LoggerMessages.SendDislike }))
    }
    deps.setDislikeData(label, { userId, timestamp: Date.now() })
    if ((await request(() => outcomeOf(sendLikeOrDislikeAction, { userId, opinion: 'dislike' }))) === 'failed')
      hasFailed()
  }),
)
