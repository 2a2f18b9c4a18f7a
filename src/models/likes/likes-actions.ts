import { createUseCase } from '@/core/framework'
import { inOrder, latest, type Work } from '@/core/work'
import { inOrderOfPerson, newestOfPerson } from '../people/one-person'
import { addPerson, fetchPeople, fetchPeopleByPage, markPersonAsRead } from '../people/use-cases'
import type { LikesDeps } from './likes-reducers'

const { action: fetchLikes } = createUseCase('likes.fetch-likes', latest(fetchPeople))
const { action: fetchLikesByPage } = createUseCase('likes.fetch-likes-by-page', inOrder(fetchPeopleByPage))
const { action: addLike } = createUseCase('likes.add-like', newestOfPerson(addPerson))
const { action: markAsRead } = createUseCase('likes.mark-as-read', inOrderOfPerson(markPersonAsRead))

/** Also ends a like that is still being added. */
const { action: removeLike } = createUseCase(
  'likes.remove-like',
  newestOfPerson(({ userId }, { deps, label }: Work<LikesDeps>) => deps.remove(label, { userId })),
)

const { action: reset } = createUseCase(
  'likes.reset',
  latest((_: void, { deps, label }: Work<LikesDeps>) => deps.reset(label)),
)

export const likesActions = { fetchLikes, fetchLikesByPage, addLike, removeLike, markAsRead, reset }
