import type { BehaviorSubject, Observable } from 'rxjs'
import { createReducer } from '@/core/framework'
import type { ActionWorkDeps } from '@/core/work'
import {
  addUsers,
  initialSwipesState,
  insertAsNextCard,
  removeUser,
  type SwipedCard,
  type SwipesErrors,
  type SwipesState,
} from './swipes-state'

/** The functions of other models that the feed calls. */
export interface SwipesModelOptions {
  getCurrentUserId: () => string
  getCurrentUserMentalAge$: () => Observable<number | undefined>
  hasTotem: () => boolean
  /** Dislikes a person. Does nothing if the user already likes the person. */
  dislikeUser: (payload: { userId: string }) => void
  checkDislikedUsers: (payload: { weightedIds: string[] }) => void
  checkLikedUsers: (payload: { weightedIds: string[] }) => void
}

const setIndex = (state: SwipesState, { index }: { index: number }) => ({ ...state, currIndex: index })
const setIsLoading = (state: SwipesState, { isLoading }: { isLoading: boolean }) => ({ ...state, isLoading })
const setLastPage = (state: SwipesState, lastPageIds: string[]) => ({ ...state, lastPageIds })
const setError = (state: SwipesState, { error }: { error: SwipesErrors }) => ({ ...state, error })
const reset = () => initialSwipesState

const addDislikedUser = (state: SwipesState, swipe: SwipedCard) => {
  const isKnown = state.dislikedInOffline.some(({ attendeeId }) => attendeeId === swipe.attendeeId)
  return isKnown ? state : { ...state, dislikedInOffline: [...state.dislikedInOffline, swipe] }
}
const resetDislikedUsers = (state: SwipesState) => ({ ...state, dislikedInOffline: [] })

export const createSwipesReducers = (subject: BehaviorSubject<SwipesState>) => ({
  addUsers: createReducer('swipes.add-users', addUsers, subject),
  removeUser: createReducer('swipes.remove-user', removeUser, subject),
  returnUser: createReducer('swipes.return-user', insertAsNextCard, subject),
  setIndex: createReducer('swipes.set-index', setIndex, subject),
  setIsLoading: createReducer('swipes.set-is-loading', setIsLoading, subject),
  setLastPage: createReducer('swipes.set-last-page', setLastPage, subject),
  setError: createReducer('swipes.set-error', setError, subject),
  addDislikedUser: createReducer('swipes.add-disliked-user', addDislikedUser, subject),
  resetDislikedUsers: createReducer('swipes.reset-disliked-user', resetDislikedUsers, subject),
  reset: createReducer('swipes.reset', reset, subject),
})

export interface SwipesDeps extends SwipesModelOptions, ActionWorkDeps, ReturnType<typeof createSwipesReducers> {
  getCurrentUserId: () => string
  getState: () => SwipesState
  persist: () => void
}
