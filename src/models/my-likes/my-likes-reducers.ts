import type { BehaviorSubject } from 'rxjs'
import { createReducer } from '@/core/framework'
import type { ActionWorkDeps } from '@/core/work'
import type { PeopleApi } from '../people/people-api'
import { mergePage, putPerson, removePerson } from '../people/people-state'
import { addMyLike, type MyLikesState, reset, setDislikeData, setError } from './my-likes-state'

export const createMyLikesReducers = (subject: BehaviorSubject<MyLikesState>) => ({
  merge: createReducer('my-likes.initialize', mergePage<MyLikesState>, subject),
  addMyLike: createReducer('my-likes.add-my-like', addMyLike, subject),
  putBack: createReducer('my-likes.put-back', putPerson<MyLikesState>, subject),
  remove: createReducer('my-likes.remove', removePerson<MyLikesState>, subject),
  setDislikeData: createReducer('my-likes.set-dislike-data', setDislikeData, subject),
  setError: createReducer('my-likes.set-error', setError, subject),
  reset: createReducer('my-likes.reset', reset, subject),
})

/** All that a use case may touch. */
export interface MyLikesDeps extends ActionWorkDeps, PeopleApi, ReturnType<typeof createMyLikesReducers> {
  getCurrentUserId: () => string
  getState: () => MyLikesState
  /** To whom a superlike was sent since the application started, unless it was refused. */
  sentSuperlikes: Set<string>
}
