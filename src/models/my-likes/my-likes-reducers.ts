import type { BehaviorSubject } from 'rxjs'
import { createReducer } from '@/core/framework'
import type { ActionWorkDeps } from '@/core/work'
import type { PeopleApi } from '../people/people-api'
import { addOrReplacePerson, mergePeoplePage, removePerson } from '../people/people-state'
import { addMyLike, type MyLikesState, reset, setDislikeTime, setError } from './my-likes-state'

export const createMyLikesReducers = (subject: BehaviorSubject<MyLikesState>) => ({
  merge: createReducer('my-likes.initialize', mergePeoplePage<MyLikesState>, subject),
  addMyLike: createReducer('my-likes.add-my-like', addMyLike, subject),
  putBack: createReducer('my-likes.put-back', addOrReplacePerson<MyLikesState>, subject),
  remove: createReducer('my-likes.remove', removePerson<MyLikesState>, subject),
  setDislikeData: createReducer('my-likes.set-dislike-data', setDislikeTime, subject),
  setError: createReducer('my-likes.set-error', setError, subject),
  reset: createReducer('my-likes.reset', reset, subject),
})

export interface MyLikesDeps extends ActionWorkDeps, PeopleApi, ReturnType<typeof createMyLikesReducers> {
  getCurrentUserId: () => string
  getState: () => MyLikesState
  /**
   * The ids of people to whom the user has sent a superlike since the launch. If the server responds with an error, the
   * id is removed.
   */
  sentSuperlikes: Set<string>
}
