import type { BehaviorSubject, Observable } from 'rxjs'
import { createReducer } from '@/core/framework'
import { markAsRead, mergePage, type PeopleDeps, putPerson, relistPerson, removePerson } from '../people/people-state'
import { type MatchesState, orderByStatus, reset, setError, setNextPerfectMatch } from './matches-state'

export const createMatchesReducers = (subject: BehaviorSubject<MatchesState>) => ({
  merge: createReducer('matches.initialize', mergePage<MatchesState>, subject),
  add: createReducer('matches.add-match', putPerson<MatchesState>, subject),
  remove: createReducer('matches.remove-match', removePerson<MatchesState>, subject),
  relist: createReducer('matches.relist', relistPerson<MatchesState>, subject),
  markAsRead: createReducer('matches.mark-as-read', markAsRead<MatchesState>, subject),
  orderByStatus: createReducer('matches.set-matches-sorted-by-status', orderByStatus, subject),
  setNextPerfectMatch: createReducer('matches.set-next-perfect-match', setNextPerfectMatch, subject),
  setError: createReducer('matches.set-error', setError, subject),
  reset: createReducer('matches.reset', reset, subject),
})

export interface MatchesPartners {
  getCurrentUserId: () => string
  hasChat: (userId: string) => boolean
}

export interface MatchesDeps extends PeopleDeps, MatchesPartners, ReturnType<typeof createMatchesReducers> {
  getCurrentUserId: () => string
  getState: () => MatchesState
  apiGetTimeLeft: (me: string) => Observable<{ timeLeft?: string } | undefined>
  /** Stores what isn't about one of the people. */
  persist: () => void
}
