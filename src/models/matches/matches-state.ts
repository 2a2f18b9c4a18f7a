import { persisted, StorageKeys } from '@/core/storage'
import { createPeopleList } from '../people/people-list'
import type { PeopleState } from '../people/people-state'
import { PEOPLE_PAGE_SIZE } from '../people/use-cases'
import { getPerfectMatchData, hasMedia } from '../people/user-event'

export enum MatchesError {
  Unknown = 'Unknown',
}

interface StatusAndTime {
  /** Who is new or online first, in the order of the server. */
  byStatus: string[]
  /** When the next perfect match comes; 0 when none is known to. */
  nextPerfectMatch: number
}

export interface MatchesState extends PeopleState, StatusAndTime {
  /** How far the server has told that order since it was asked for its beginning. */
  readByStatus: number
  /** The last failure. Stays until a reset. */
  error?: MatchesError
}

const initialFields: StatusAndTime = { byStatus: [], nextPerfectMatch: 0 }
const place = persisted<StatusAndTime>(StorageKeys.Matches)

/**
 * Neither who has a chat nor who has no photo is listed, but a perfect match always is: its time runs. The match itself
 * stays known, because the chat looks at it.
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

/** Of the order only the beginning: who is online next time is another question. */
export const storeMatchesOrder = ({ byStatus, nextPerfectMatch }: MatchesState) =>
  void place.storeToPersistence({ byStatus: byStatus.slice(0, PEOPLE_PAGE_SIZE), nextPerfectMatch })

interface PageByStatus {
  userIds: string[]
  omit: number
  isLast: boolean
}

/** A page takes its place in the order. Who is further down stays there until the next page tells. */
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

/** How many of the list stand where the server has them. */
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

/** As far as the server has ordered them, then everybody else. */
export const getMatchIdsByOnlineStatus = ({ people, byStatus }: MatchesState) => [
  ...new Set([...byStatus.filter(people.isListed), ...people.ids]),
]

/** Those of them that are perfect, the newest first. */
export const getPerfectMatchIds = ({ people }: MatchesState) =>
  people.ids.filter((userId) => {
    const match = people.get(userId)
    return match && getPerfectMatchData(match)
  })
