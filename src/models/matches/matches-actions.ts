import { type ActionOptions, createUseCase } from '@/core/framework'
import { getServerDate } from '@/core/server-time'
import { parseDuration } from '@/core/utilities/duration'
import { inOrder, latest, oneAtATime, type Work } from '@/core/work'
import { runCallsInOrderPerPerson, runLatestCallPerPerson } from '../people/run-calls-per-person'
import {
  addPerson,
  fetchPeople,
  fetchPeopleByPage,
  getEventsByPerson,
  markPersonAsRead,
  PEOPLE_PAGE_SIZE,
} from '../people/use-cases'
import type { MatchesDeps } from './matches-reducers'
import { countSortedMatches } from './matches-state'

const { action: fetchMatchesAction } = createUseCase('matches.fetch-matches', latest(fetchPeople))
const { action: fetchMatchesByPageAction } = createUseCase('matches.fetch-matches-by-page', inOrder(fetchPeopleByPage))
const { action: addMatchAction } = createUseCase('matches.add-match', runLatestCallPerPerson(addPerson))
const { action: markAsReadAction } = createUseCase('matches.mark-as-read', runCallsInOrderPerPerson(markPersonAsRead))

const BY_STATUS = 'newOnline;newOfflineLastVisited;seenOnline;seenOfflineLastVisited'

const readByStatus = async (omit: number, { deps, label, request }: Work<MatchesDeps>) => {
  const { moment: asked } = deps.getState().people
  const events = await request((me) => deps.apiGetPage(me, omit, PEOPLE_PAGE_SIZE, BY_STATUS))
  const people = getEventsByPerson(events)
  deps.merge(label, { people, asked })
  deps.orderByStatus(label, { userIds: [...people.keys()], omit, isLast: events.length < PEOPLE_PAGE_SIZE })
}

/** Fetches the first page of the matches, sorted by online status. */
const { action: fetchMatchesSortedByStatusAction } = createUseCase(
  'matches.fetch-matches-sorted-by-status',
  latest(async (_: ActionOptions | void, work: Work<MatchesDeps>) => {
    await readByStatus(0, work)
    work.deps.persist()
  }),
)

/** At least this many matches are fetched in advance while the user scrolls. */
const AHEAD = 15

/** Fetches more pages of the matches, sorted by online status, while the user scrolls. */
const { action: fetchNextByStatusAction } = createUseCase(
  'matches.fetch-next-by-status',
  oneAtATime(async ({ seen }: { seen: number }, work: Work<MatchesDeps>) => {
    const { getState } = work.deps
    while (seen + AHEAD > countSortedMatches(getState())) await readByStatus(getState().readByStatus, work)
  }),
)

/** Fetches the time until the next perfect match, a match with a time limit. Stores when this match comes. */
const { action: fetchPerfectMatchTimeLeftAction } = createUseCase(
  'matches.fetch-perfect-match-time-left',
  latest(async (_: void, { deps, label, request }: Work<MatchesDeps>) => {
    const { timeLeft } = (await request(deps.apiGetTimeLeft)) ?? {}
    deps.setNextPerfectMatch(label, timeLeft ? getServerDate() + parseDuration(timeLeft) : 0)
    deps.persist()
  }),
)

/** Removes a match. If the user has a chat with the person, only hides the match. */
const { action: removeMatchAction } = createUseCase(
  'matches.remove-match',
  runLatestCallPerPerson(({ userId }, { deps, label }: Work<MatchesDeps>) => {
    if (!deps.hasChat(userId)) deps.remove(label, { userId })
    else if (deps.getState().people.isListed(userId)) deps.relist(label, { userId })
  }),
)

/** Shows a match again after its chat has ended. */
const { action: relistMatchAction } = createUseCase(
  'matches.relist-match',
  runLatestCallPerPerson(({ userId }, { deps, label }: Work<MatchesDeps>) => deps.relist(label, { userId })),
)

const { action: resetAction } = createUseCase(
  'matches.reset',
  latest((_: void, { deps, label }: Work<MatchesDeps>) => deps.reset(label)),
)

export const matchesActions = {
  fetchMatches: fetchMatchesAction,
  fetchMatchesByPage: fetchMatchesByPageAction,
  fetchMatchesSortedByStatus: fetchMatchesSortedByStatusAction,
  fetchNextByStatus: fetchNextByStatusAction,
  fetchPerfectMatchTimeLeft: fetchPerfectMatchTimeLeftAction,
  addMatch: addMatchAction,
  removeMatch: removeMatchAction,
  relistMatch: relistMatchAction,
  markAsRead: markAsReadAction,
  reset: resetAction,
}
