import type { BehaviorSubject, Observable } from 'rxjs'
import { createReducer } from '@/core/framework'
import {
  addOrReplacePerson,
  markAsRead,
  mergePeoplePage,
  type PeopleDeps,
  recheckPersonVisibility,
  removePerson,
} from '../people/people-state'
import { insertMatchesByOnlineStatus, type MatchesState, reset, setError, setNextPerfectMatch } from './matches-state'

export const createMatchesReducers = (subject: BehaviorSubject<MatchesState>) => ({
  merge: createReducer('matches.initialize', mergePeoplePage<MatchesState>, subject),
  add: createReducer('matches.add-match', addOrReplacePerson<MatchesState>, subject),
  remove: createReducer('matches.remove-match', removePerson<MatchesState>, subject),
  relist: createReducer('matches.relist', recheckPersonVisibility<MatchesState>, subject),
  markAsRead: createReducer('matches.mark-as-read', markAsRead<MatchesState>, subject),
  orderByStatus: createReducer('matches.set-matches-sorted-by-status', insertMatchesByOnlineStatus, subject),
  setNextPerfectMatch: createReducer('matches.set-next-perfect-match', setNextPerfectMatch, subject),
  setError: createReducer('matches.set-error', setError, subject),
  reset: createReducer('matches.reset', reset, subject),
})

export interface MatchesModelOptions {
  getCurrentUserId: () => string
  hasChat: (userId: string) => boolean
}

export interface MatchesDeps extends PeopleDeps, MatchesModelOptions, ReturnType<typeof createMatchesReducers> {
  getCurrentUserId: () => string
  getState: () => MatchesState
  apiGetTimeLeft: (me: string) => Observable<{ timeLeft?: string } | undefined>
  /** Stores the order of the first matches, and the time of the next perfect match. */
  persist: () => void
}
