import { forkJoin, map } from 'rxjs'
import { createServerEventListener, WsEventType } from '@/api/events'
import { api } from '@/api/rest'
import { UserEventType } from '@/core/enums'
import { createSelectors, createState, startActions } from '@/core/framework'
import { signedOut$ } from '@/models/auth/auth-news'
import { orBuiltIn } from '../catalogue/or-built-in'
import { createPeopleApi } from '../people/people-api'
import { hasFetchFailed, isFirstFetchPending } from '../people/people-state'
import { otherUserIdOf } from '../people/user-event'
import { newStarsActions } from './new-stars-actions'
import { createNewStarsReducers, type NewStarsDeps } from './new-stars-reducers'
import {
  getNewStarsStartTime,
  isNewStarsBannerHidden,
  NewStarsError,
  restoreNewStars,
  storeShownNewStarsBanners,
} from './new-stars-state'

/** Fetches a person's interests. If that fails, the person is shown without interests. */
const apiGetInterests = (userId: string) =>
  api
    .user(userId)
    .interests.get$()
    .pipe(orBuiltIn<string[]>(() => [], Array.isArray))

const starsApi = createPeopleApi(UserEventType.Star)

const newStarsApi = {
  ...starsApi,
  apiGetInterests,
  apiGetUser: (userId: string) =>
    forkJoin([starsApi.apiGetUser(userId), apiGetInterests(userId)]).pipe(
      map(([user, interests]) => ({ ...user, interests })),
    ),
}

const onEvent = createServerEventListener('new-stars')

/** The new stars: people whom the server suggests to the user for a day, with their interests. */
export const createNewStarsModel = (
  { getCurrentUserId }: { getCurrentUserId: () => string },
  restApi = newStarsApi,
) => {
  const { subject, stream, current } = createState(restoreNewStars())
  const reducers = createNewStarsReducers(subject)
  const deps: NewStarsDeps = {
    ...restApi,
    ...reducers,
    getCurrentUserId,
    getState: () => subject.value,
    persist: () => storeShownNewStarsBanners(subject.value),
    onFailure: (label) => reducers.setError(label, { error: NewStarsError.Unknown }),
  }
  const running = startActions(deps, newStarsActions)

  running.add(
    onEvent(WsEventType.UserEventsAdded, (event) => {
      if (event.type !== UserEventType.Star) return
      newStarsActions.addNewStar({ userId: otherUserIdOf(event, getCurrentUserId()), event })
    }),
  )
  running.add(
    onEvent(WsEventType.UserEventsRemoved, (event) => {
      if (event.type !== UserEventType.Star) return
      newStarsActions.removeNewStar({ userId: otherUserIdOf(event, getCurrentUserId()) })
    }),
  )
  running.add(signedOut$.subscribe(() => newStarsActions.reset()))

  return {
    store: { newStars: current, newStars$: stream },
    selectors: createSelectors(subject, {
      newStarsIds: ({ people }) => people.ids,
      newStarById: ({ people }, userId) => people.get(userId),
      start: getNewStarsStartTime,
      isBannerHidden: isNewStarsBannerHidden,
      error: ({ error }) => error,
      isUnknown: hasFetchFailed,
      isFirstFetchPending,
    }),
    actions: newStarsActions,
    dispose: () => running.unsubscribe(),
  }
}
