import { persisted, StorageKeys } from '@/core/storage'
import { createPeopleList } from '../people/people-list'
import type { PeopleState } from '../people/people-state'
import { hasMedia, idealMatchOf } from '../people/user-event'

export enum MatchesError {
  Unknown = 'Unknown',
}

interface StatusAndTime {
  /** Who is new or online, in the order of the server: the first page of it. */
  firstByStatus: string[]
  /** When the next perfect match comes; 0 when none is known to. */
  nextPerfectMatch: number
}

export interface MatchesState extends PeopleState, StatusAndTime {
  /** The last failure. Stays until a reset. */
  error?: MatchesError
}

const initialFields: StatusAndTime = { firstByStatus: [], nextPerfectMatch: 0 }
const place = persisted<StatusAndTime>(StorageKeys.Matches)

/**
 * Neither who has a chat nor who has no photo is listed, but a perfect match always is: its time runs. The match itself
 * stays known, because the chat looks at it.
 */
export const restoredMatches = (hasChat: (userId: string) => boolean): MatchesState => {
  const people = createPeopleList({
    key: StorageKeys.Matches,
    name: 'matches',
    isPruned: () => true,
    isListed: (match, userId) => (hasMedia(match) || idealMatchOf(match) !== undefined) && !hasChat(userId),
  })
  const { firstByStatus, nextPerfectMatch } = place.seed(initialFields)
  return { people, firstByStatus, nextPerfectMatch }
}

export const storeStatusAndTime = ({ firstByStatus, nextPerfectMatch }: MatchesState) =>
  void place.storeToPersistence({ firstByStatus, nextPerfectMatch })

export const setFirstByStatus = (state: MatchesState, firstByStatus: string[]): MatchesState => ({
  ...state,
  firstByStatus,
})

export const setNextPerfectMatch = (state: MatchesState, nextPerfectMatch: number): MatchesState => ({
  ...state,
  nextPerfectMatch,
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

/** Those of them that are perfect, the newest first. */
export const perfectIds = ({ people }: MatchesState) =>
  people.ids.filter((userId) => {
    const match = people.get(userId)
    return match && idealMatchOf(match)
  })
