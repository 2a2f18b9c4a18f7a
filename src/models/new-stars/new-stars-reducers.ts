import type { BehaviorSubject, Observable } from 'rxjs'
import { createReducer } from '@/core/framework'
import { addOrReplacePerson, markAsRead, mergePeoplePage, type PeopleDeps, removePerson } from '../people/people-state'
import { hideNewStarsBanner, type NewStarsState, removeAllNewStars, reset, setError } from './new-stars-state'

export const createNewStarsReducers = (subject: BehaviorSubject<NewStarsState>) => ({
  merge: createReducer('new-stars.initialize', mergePeoplePage<NewStarsState>, subject),
  add: createReducer('new-stars.add-new-star', addOrReplacePerson<NewStarsState>, subject),
  remove: createReducer('new-stars.remove-new-star', removePerson<NewStarsState>, subject),
  markAsRead: createReducer('new-stars.mark-as-read', markAsRead<NewStarsState>, subject),
  removeAll: createReducer('new-stars.remove-new-stars', removeAllNewStars, subject),
  hideBanner: createReducer('new-stars.hide-new-star-banner', hideNewStarsBanner, subject),
  setError: createReducer('new-stars.set-error', setError, subject),
  reset: createReducer('new-stars.reset', reset, subject),
})

export interface NewStarsDeps extends PeopleDeps, ReturnType<typeof createNewStarsReducers> {
  apiGetInterests: (userId: string) => Observable<string[]>
  /** Stores which banners for new stars (suggested people) are hidden. */
  persist: () => void
}
