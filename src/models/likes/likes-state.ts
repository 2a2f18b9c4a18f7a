import { StorageKeys } from '@/core/storage'
import { createPeopleList } from '../people/people-list'
import type { PeopleState } from '../people/people-state'
import { hasMedia } from '../people/user-event'

export enum LikesError {
  Unknown = 'Unknown',
}

/** The people who like the user and haven't become matches yet. */
export interface LikesState extends PeopleState {
  /** The newest error. Stays until the state is reset. */
  error?: LikesError
}

export const restoreLikes = (): LikesState => ({
  people: createPeopleList({ key: StorageKeys.Likes, name: 'likes', isPruned: () => true, isAdmitted: hasMedia }),
})

export const setError = (state: LikesState, { error }: { error: LikesError }): LikesState => ({ ...state, error })

export const reset = ({ people }: LikesState): LikesState => {
  people.clear()
  return { people }
}
