import type { MediaType } from '@/core/enums'
import { persisted, StorageKeys } from '@/core/storage'
import { dictionaryOf, listOrEmpty, parseString, recordOf, withDefault } from '@/core/utilities/parsing'
import { parseStoredUser } from '@/models/people/stored-people'
import type { UserDetails } from '@/models/people/user-details'

export enum SwipesErrors {
  /** The server has no other people to offer. */
  NoUsers = 'NoUsers',
  Unknown = 'Unknown',
}

/** A card of the feed, with one person. A person can have several cards. */
export interface FeedCard {
  key: string
  user: UserDetails
}

/** A card that the user has swiped away, and whether it showed a photo or a video. */
export interface SwipedCard {
  attendeeId: string
  mediaType: MediaType
}

export interface SwipesState {
  cards: FeedCard[]
  /** The index of the visible card. At the end of the feed, it is `cards.length`. */
  currIndex: number
  isLoading: boolean
  dislikedInOffline: SwipedCard[]
  /** The ids of all people on the newest page. These ids are logged at the end of the feed. */
  lastPageIds: string[]
  /** The newest error. Removed when more people are added. */
  error?: SwipesErrors
}

export const initialSwipesState: SwipesState = {
  cards: [],
  currIndex: 0,
  isLoading: false,
  dislikedInOffline: [],
  lastPageIds: [],
}

export const addUsers = ({ error: _, ...state }: SwipesState, users: UserDetails[]): SwipesState => {
  const timesBefore = new Map<string, number>()
  const count = (userId: string) => {
    const times = timesBefore.get(userId) ?? 0
    timesBefore.set(userId, times + 1)
    return times
  }
  for (const { user } of state.cards) count(user.id)
  const cards = users.map((user): FeedCard => {
    const times = count(user.id)
    return { key: times === 0 ? user.id : `${user.id}-${times}`, user }
  })
  return { ...state, cards: [...state.cards, ...cards] }
}

/** Removes a person's cards. If this removes the visible card, the next one becomes visible. */
export const removeUser = (state: SwipesState, { userId }: { userId: string }): SwipesState => {
  const isOther = ({ user }: FeedCard) => user.id !== userId
  const passed = state.cards.slice(0, state.currIndex)
  return { ...state, cards: state.cards.filter(isOther), currIndex: passed.filter(isOther).length }
}

export const insertAsNextCard = (state: SwipesState, user: UserDetails): SwipesState => ({
  ...state,
  cards: state.cards.toSpliced(state.currIndex + 1, 0, { key: user.id, user }),
})

interface StoredFeed {
  users: Record<string, UserDetails>
  usersIds: string[]
}

const storedFeed = recordOf<StoredFeed>({
  users: withDefault({}, dictionaryOf(parseStoredUser)),
  usersIds: listOrEmpty(parseString),
})

const STORED_CARDS = 3

const place = persisted<StoredFeed>(StorageKeys.SwipeUsers)

/** Stores the next few cards, so that the next launch can show them at once. */
export const storeNextCards = ({ cards, currIndex }: SwipesState) => {
  const next = cards.slice(currIndex + 1, currIndex + 1 + STORED_CARDS).map(({ user }) => user)
  const users = Object.fromEntries(next.map((user) => [user.id, user]))
  return place.storeToPersistence({ users, usersIds: next.map(({ id }) => id) })
}

export const restoreSwipes = () => {
  const { users, usersIds } = storedFeed(place.seed({ users: {}, usersIds: [] }))
  return addUsers(
    initialSwipesState,
    usersIds.flatMap((userId) => users[userId] ?? []),
  )
}

export const { removeFromPersistence: removeStoredCards } = place
