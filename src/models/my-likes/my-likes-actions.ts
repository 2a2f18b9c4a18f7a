import type * as wire from '@/api/rest/records'
import { createUseCase } from '@/core/framework'
import { latest, sideBySide, type Work } from '@/core/work'
import { fetchPeople } from '../people/use-cases'
import { wsUserEventAdapter } from '../people/user-event'
import type { MyLikesDeps } from './my-likes-reducers'
import { checkDislikedUsersAction, checkLikedUsersAction } from './use-cases/check-users'
import { dislikeUserAction } from './use-cases/dislike-user'
import { likeUserAction } from './use-cases/like-user'
import { superlikeUserAction } from './use-cases/superlike-user'

const { action: fetchMyLikesAction } = createUseCase('my-likes.fetch-my-likes', latest(fetchPeople))

const { action: addMyLikeAction } = createUseCase(
  'my-likes.add-my-like',
  sideBySide(({ userId, like }: { userId: string; like: wire.UserEvent }, { deps, label }: Work<MyLikesDeps>) =>
    deps.addMyLike(label, { userId, event: wsUserEventAdapter(like) }),
  ),
)

const { action: resetAction } = createUseCase(
  'my-likes.reset',
  latest((_: void, { deps, label }: Work<MyLikesDeps>) => {
    deps.sentSuperlikes.clear()
    deps.reset(label)
  }),
)

export const myLikesActions = {
  fetchMyLikes: fetchMyLikesAction,
  addMyLike: addMyLikeAction,
  likeUser: likeUserAction,
  superlikeUser: superlikeUserAction,
  dislikeUser: dislikeUserAction,
  checkLikedUsers: checkLikedUsersAction,
  checkDislikedUsers: checkDislikedUsersAction,
  reset: resetAction,
}
