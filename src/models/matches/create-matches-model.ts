import isEqual from 'fast-deep-equal'
import { createServerEventListener, WsEventType } from '@/api/events'
import { api } from '@/api/rest'
import { UserEventType } from '@/core/enums'
import { createSelectors, createState, startActions } from '@/core/framework'
import { signedOut$ } from '@/models/auth/auth-news'
import { createPeopleApi } from '../people/people-api'
import { hasFetchFailed, isFirstFetchPending, mergeAndResendReadMarks } from '../people/people-state'
import { otherUserIdOf } from '../people/user-event'
import { matchesActions } from './matches-actions'
import { createMatchesReducers, type MatchesDeps, type MatchesModelOptions } from './matches-reducers'
import {
  getMatchIdsByOnlineStatus,
  getPerfectMatchIds,
  MatchesError,
  restoreMatches,
  storeMatchesOrder,
} from './matches-state'

const matchesApi = {
  ...createPeopleApi(UserEventType.Match),
  apiGetTimeLeft: (me: string) => api.user(me).perfectMatch.timeLeft.get$(),
}

const onEvent = createServerEventListener('matches')

/** Creates the model of the user's matches: people who like the user, and whom the user likes, too. */
export const createMatchesModel = (partners: MatchesModelOptions, restApi = matchesApi) => {
  const { subject, stream, current } = createState(restoreMatches(partners.hasChat))
  const reducers = createMatchesReducers(subject)
  const deps: MatchesDeps = {
    ...partners,
    ...restApi,
    ...reducers,
    merge: mergeAndResendReadMarks(() => subject.value, reducers.merge, matchesActions.markAsRead),
    getState: () => subject.value,
    persist: () => storeMatchesOrder(subject.value),
    onFailure: (label) => reducers.setError(label, { error: MatchesError.Unknown }),
  }
  const running = startActions(deps, matchesActions)

  running.add(
    onEvent(WsEventType.UserEventsAdded, (event) => {
      if (event.type !== UserEventType.Match) return
      matchesActions.addMatch({ userId: otherUserIdOf(event, partners.getCurrentUserId()), event })
      matchesActions.fetchMatchesSortedByStatus()
    }),
  )
  running.add(
    onEvent(WsEventType.UserEventsRemoved, (event) => {
      if (event.type !== UserEventType.Match) return
      matchesActions.removeMatch({ userId: otherUserIdOf(event, partners.getCurrentUserId()) })
    }),
  )
  running.add(signedOut$.subscribe(() => matchesActions.reset()))

  return {
    store: { matches: current, matches$: stream },
    selectors: createSelectors(
      subject,
      {
        matchesIds: ({ people }) => people.ids,
        matchesSortedByStatusIds: getMatchIdsByOnlineStatus,
        matchById: ({ people }, userId) => people.get(userId),
        unreadMessages: ({ people }) => people.unread,
        perfectMatchesIds: getPerfectMatchIds,
        nextPerfectMatch: ({ nextPerfectMatch }) => nextPerfectMatch,
        error: ({ error }) => error,
        isUnknown: hasFetchFailed,
        isFirstFetchPending,
      },
      { isEqual },
    ),
    actions: matchesActions,
    dispose: () => running.unsubscribe(),
  }
}
