import { createUseCase } from '@/core/framework'
import { inOrder, latest, type Work } from '@/core/work'
import { runCallsInOrderPerPerson, runLatestCallPerPerson } from '../people/run-calls-per-person'
import { addPerson, fetchPeople, fetchPeopleByPage, markPersonAsRead } from '../people/use-cases'
import type { LikesDeps } from './likes-reducers'

const { action: fetchLikesAction } = createUseCase('likes.fetch-likes', latest(fetchPeople))
const { action: fetchLikesByPageAction } = createUseCase('likes.fetch-likes-by-page', inOrder(fetchPeopleByPage))
const { action: addLikeAction } = createUseCase('likes.add-like', runLatestCallPerPerson(addPerson))
const { action: markAsReadAction } = createUseCase('likes.mark-as-read', runCallsInOrderPerPerson(markPersonAsRead))

/** Removes a like, even while `addLike` is still fetching the person. */
const { action: removeLikeAction } = createUseCase(
  'likes.remove-like',
  runLatestCallPerPerson(({ userId }, { deps, label }: Work<LikesDeps>) => deps.remove(label, { userId })),
)

const { action: resetAction } = createUseCase(
  'likes.reset',
  latest((_: void, { deps, label }: Work<LikesDeps>) => deps.reset(label)),
)

export const likesActions = {
  fetchLikes: fetchLikesAction,
  fetchLikesByPage: fetchLikesByPageAction,
  addLike: addLikeAction,
  removeLike: removeLikeAction,
  markAsRead: markAsReadAction,
  reset: resetAction,
}
