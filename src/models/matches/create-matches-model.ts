import isEqual from 'fast-deep-equal'
import { createServerEventListener, WsEventType } from '@/api/events'
import { api } from '@/api/rest'
import { UserEventType } from '@/core/enums'
import { createSelectors, createState, startActions } from '@/core/framework'
import { signedOut$ } from '@/models/auth/auth-news'
import { peopleApi } from '../people/people-api'
import { isAwaited, isUnknown, mergeAndTell } from '../people/people-state'
import { peerOf } from '../people/user-event'
import { matchesActions } from './matches-actions'
import { createMatchesReducers, type MatchesDeps, type MatchesPartners } from './matches-reducers'
import { idsByStatus, MatchesError, perfectIds, restoredMatches, storeStatusAndTime } from './matches-state'

const matchesApi = {
  ...peopleApi(UserEventType.Match),
  apiGetTimeLeft: (me: string) => api.user(me).perfectMatch.timeLeft.get$(),
}

const onEvent = createServerEventListener('matches')

/** The people whom the signed-in user likes and who like the user. */
export const createMatchesModel = (partners: MatchesPartners, restApi = matchesApi) => {
  const { subject, stream, current } = createState(restoredMatches(partners.hasChat))
  const reducers = createMatchesReducers(subject)
  const deps: MatchesDeps = {
    ...partners,
    ...restApi,
    ...reducers,
    merge: mergeAndTell(() => subject.value, reducers.merge, matchesActions.markAsRead),
    getState: () => subject.value,
    persist: () => storeStatusAndTime(subject.value),
    onFailure: (label) => reducers.setError(label, { error: MatchesError.Unknown }),
  }
  const running = startActions(deps, matchesActions)

  running.add(
    onEvent(WsEventType.UserEventsAdded, (event) => {
      if (event.type !== UserEventType.Match) return
      matchesActions.addMatch({ userId: peerOf(event, partners.getCurrentUserId()), event })
      matchesActions.fetchMatchesSortedByStatus()
    }),
  )
  running.add(
    onEvent(WsEventType.UserEventsRemoved, (event) => {
      if (event.type !== UserEventType.Match) return
      matchesActions.removeMatch({ userId: peerOf(event, partners.getCurrentUserId()) })
    }),
  )
  running.add(signedOut$.subscribe(() => matchesActions.reset()))

  return {
    store: { matches: current, matches$: stream },
    selectors: createSelectors(
      subject,
      {
        matchesIds: ({ people }) => people.ids,
        matchesSortedByStatusIds: idsByStatus,
        matchById: ({ people }, userId) => people.get(userId),
        unreadMessages: ({ people }) => people.unread,
        perfectMatchesIds: perfectIds,
        nextPerfectMatch: ({ nextPerfectMatch }) => nextPerfectMatch,
        error: ({ error }) => error,
        isUnknown,
        isAwaited,
      },
      { isEqual },
    ),
    actions: matchesActions,
    dispose: () => running.unsubscribe(),
  }
}
