import { persisted, StorageKeys } from '@/core/storage'
import { createPeopleList } from '../people/people-list'
import type { PeopleState } from '../people/people-state'
import { PEOPLE_PAGE_SIZE } from '../people/use-cases'
import { getPerfectMatchData, hasMedia } from '../people/user-event'

export enum MatchesError {
  Unknown = 'Unknown',
}

interface StatusAndTime {
  /**
   * The user ids of the matches: first the new ones, then the others. In both groups, people who are online come first.
   */
  byStatus: string[]
  /** The time when the user gets the next perfect match, in ms. 0 if this time is unknown. */
  nextPerfectMatch: number
}

export interface MatchesState extends PeopleState, StatusAndTime {
  /** How many ids at the beginning of `byStatus` are in the server's current order. Infinity if all are. */
  readByStatus: number
  /** The newest error. It stays until the state is reset. */
  error?: MatchesError
}

const initialFields: StatusAndTime = { byStatus: [], nextPerfectMatch: 0 }
const place = persisted<StatusAndTime>(StorageKeys.Matches)

/**
 * Loads the stored matches. Hides matches that have a chat. Also hides matches without a photo or video, except perfect
 * matches.
 */
export const restoreMatches = (hasChat: (userId: string) => boolean): MatchesState => {
  const people = createPeopleList({
    key: StorageKeys.Matches,
    name: 'matches',
    isPruned: () => true,
    isListed: (match, userId) => (hasMedia(match) || getPerfectMatchData(match) !== undefined) && !hasChat(userId),
  })
  const { byStatus, nextPerfectMatch } = place.seed(initialFields)
  return { people, byStatus, nextPerfectMatch, readByStatus: 0 }
}

/** Stores the time of the next perfect match, and the order of the first matches. */
export const storeMatchesOrder = ({ byStatus, nextPerfectMatch }: MatchesState) =>
  void place.storeToPersistence({ byStatus: byStatus.slice(0, PEOPLE_PAGE_SIZE), nextPerfectMatch })

interface PageByStatus {
  userIds: string[]
  omit: number
  isLast: boolean
}

/** Inserts a fetched page into the matches sorted by online status. The order of later matches stays the same. */
export const insertMatchesByOnlineStatus = (
  state: MatchesState,
  { userIds, omit, isLast }: PageByStatus,
): MatchesState => {
  const before = state.byStatus.slice(0, omit)
  const after = state.byStatus.slice(omit)
  return {
    ...state,
    byStatus: [...new Set([...before, ...userIds, ...after])],
    readByStatus: isLast ? Number.POSITIVE_INFINITY : omit + PEOPLE_PAGE_SIZE,
  }
}

/** How many visible matches are in the server's current order. Infinity if all are. */
export const countSortedMatches = ({ people, byStatus, readByStatus }: MatchesState) =>
  readByStatus === Number.POSITIVE_INFINITY
    ? readByStatus
    : byStatus.slice(0, readByStatus).filter(people.isListed).length

export const setNextPerfectMatch = (state: MatchesState, nextPerfectMatch: number): MatchesState => ({
  ...state,
  nextPerfectMatch,
})

export const setError = (state: MatchesState, { error }: { error: MatchesError }): MatchesState => ({ ...state, error })

export const reset = ({ people }: MatchesState): MatchesState => {
  people.clear()
  place.removeFromPersistence()
  return { people, ...initialFields, readByStatus: 0 }
}

/**
 * Returns the ids of all visible matches, sorted by online status. Matches that the server hasn't sorted yet come last.
 */
export const getMatchIdsByOnlineStatus = ({ people, byStatus }: MatchesState) => [
  ...new Set([...byStatus.filter(people.isListed), ...people.ids]),
]

/** Returns the ids of the perfect matches, newest first. */
export const getPerfectMatchIds = ({ people }: MatchesState) =>
  people.ids.filter((userId) => {
    const match = people.get(userId)
    return match && getPerfectMatchData(match)
  })
