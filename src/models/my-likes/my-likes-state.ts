import { StorageKeys } from '@/core/storage'
import { createPeopleList } from '../people/people-list'
import type { PeopleState } from '../people/people-state'
import { isSuperlike, type UserEvent } from '../people/user-event'
import { createDislikeStore, type DislikeStore } from './dislike-store'

export enum MyLikesError {
  Unknown = 'Unknown',
}

/** The people whom the user likes, and those whom the user has disliked. */
export interface MyLikesState extends PeopleState {
  dislikes: DislikeStore
  /** The newest error. Stays until the state is reset. */
  error?: MyLikesError
}

export const restoreMyLikes = (): MyLikesState => ({
  people: createPeopleList({ key: StorageKeys.MyLikes, name: 'myLikes' }),
  dislikes: createDislikeStore(),
})

/** Whether the user has liked or superliked a person. */
export const isLikedByMe = ({ people }: MyLikesState, userId: string) => people.get(userId) !== undefined

/** Adds a like, or updates the loaded like for the same person. A superlike stays a superlike. */
export const addMyLike = (state: MyLikesState, { userId, event }: { userId: string; event: UserEvent }) => {
  const held = state.people.get(userId)
  const payload = { ...event.payload, meta: { ...event.payload?.meta, ...(isSuperlike(held) && { super: true }) } }
  state.people.put(userId, { ...held, ...event, payload })
  return { ...state }
}

export const setDislikeTime = (
  state: MyLikesState,
  { userId, timestamp }: { userId: string; timestamp: number },
): MyLikesState => {
  state.dislikes.put(userId, timestamp)
  return { ...state }
}

export const setError = (state: MyLikesState, { error }: { error: MyLikesError }): MyLikesState => ({ ...state, error })

export const reset = ({ people, dislikes }: MyLikesState): MyLikesState => {
  people.clear()
  dislikes.clear()
  return { people, dislikes }
}
