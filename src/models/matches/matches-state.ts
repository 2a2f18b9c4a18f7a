import { persisted, StorageKeys } from '@/core/storage'
import { createPeopleList } from '../people/people-list'
import type { PeopleState } from '../people/people-state'
import { hasMedia } from '../people/user-event'

export enum MatchesError {
  Unknown = 'Unknown',
}

interface StatusAndTime {
  /** Who is new or online, in the order of the server: the first page of it. */
  firstByStatus: string[]
  /** How long it is until the next perfect match, as a duration; empty when there is none. */
  perfectMatch: { timeLeft: string }
}

export interface MatchesState extends PeopleState, StatusAndTime {
  /** The last failure. Stays until a reset. */
  error?: MatchesError
}

const initialFields: StatusAndTime = { firstByStatus: [], perfectMatch: { timeLeft: '' } }
const place = persisted<StatusAndTime>(StorageKeys.Matches)

/** Whoever has a chat stands there. The match itself stays known, because the chat looks at it. */
export const restoredMatches = (hasChat: (userId: string) => boolean): MatchesState => {
  const people = createPeopleList({
    key: StorageKeys.Matches,
    name: 'matches',
    isPruned: true,
    isAdmitted: hasMedia,
    isListed: (_, userId) => !hasChat(userId),
  })
  const { firstByStatus, perfectMatch } = place.seed(initialFields)
  return { people, firstByStatus, perfectMatch }
}

export const storeStatusAndTime = ({ firstByStatus, perfectMatch }: MatchesState) =>
  void place.storeToPersistence({ firstByStatus, perfectMatch })

export const setFirstByStatus = (state: MatchesState, firstByStatus: string[]): MatchesState => ({
  ...state,
  firstByStatus,
})

export const setTimeLeft = (state: MatchesState, timeLeft: string): MatchesState => ({
  ...state,
  perfectMatch: { timeLeft },
})

export const setError = (state: MatchesState, { error }: { error: MatchesError }): MatchesState => ({ ...state, error })

export const reset = ({ people }: MatchesState): MatchesState => {
  people.clear()
  place.removeFromPersistence()
  return { people, ...initialFields }
}

/** The first ones as the server has ordered them, then everybody else. */
export const idsByStatus = ({ people, firstByStatus }: MatchesState) => [
  ...new Set([...firstByStatus.filter(people.isListed), ...people.ids]),
]
