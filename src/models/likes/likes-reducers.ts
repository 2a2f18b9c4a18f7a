import type { BehaviorSubject } from 'rxjs'
import { createReducer } from '@/core/framework'
import { addOrReplacePerson, markAsRead, mergePeoplePage, type PeopleDeps, removePerson } from '../people/people-state'
import { type LikesState, reset, setError } from './likes-state'

export const createLikesReducers = (subject: BehaviorSubject<LikesState>) => ({
  merge: createReducer('likes.initialize', mergePeoplePage<LikesState>, subject),
  add: createReducer('likes.add-like', addOrReplacePerson<LikesState>, subject),
  remove: createReducer('likes.remove-like', removePerson<LikesState>, subject),
  markAsRead: createReducer('likes.mark-as-read', markAsRead<LikesState>, subject),
  setError: createReducer('likes.set-error', setError, subject),
  reset: createReducer('likes.reset', reset, subject),
})

export type LikesDeps = PeopleDeps & ReturnType<typeof createLikesReducers>
