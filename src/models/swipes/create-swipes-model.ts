import { EMPTY, filter, pairwise, switchMap } from 'rxjs'
import { createServerEventListener, WsEventType } from '@/api/events'
import { enteredForeground$ } from '@/core/foreground'
import { createSelectors, createState, startActions } from '@/core/framework'
import { Logger, LoggerServices, SwipesMessages } from '@/core/logger'
import { retryDue$ } from '@/core/retries'
import { signedOut$ } from '@/models/auth/auth-news'
import { createSwipesReducers, type SwipesDeps, type SwipesModelOptions } from './swipes-reducers'
import { restoreSwipes, SwipesErrors, storeNextCards } from './swipes-state'
import {
  removeSwipesUserAction,
  resetSwipesAction,
  resetSwipesIndexAction,
  returnUserToFeedAction,
} from './use-cases/changes'
import { fetchFeedPageAction, fetchUsersAction, preloadMediaAction } from './use-cases/fetch-users'
import {
  dislikeSwipedPersonAction,
  resetDislikedUsersAction,
  swipeNextAction,
  swipePrevAction,
} from './use-cases/swipe'

/** The feed: a row of cards with people whom the server offers to the user. */
export const createSwipesModel = (partners: SwipesModelOptions) => {
  const { subject, stream, current } = createState(restoreSwipes())
  const reducers = createSwipesReducers(subject)
  const deps: SwipesDeps = {
    ...partners,
    ...reducers,
    getState: () => subject.value,
    persist: () => void storeNextCards(subject.value),
    onFailure: (label) => reducers.setError(label, { error: SwipesErrors.Unknown }),
  }
  const selectors = createSelectors(subject, {
    cards: ({ cards }) => cards,
    currIndex: ({ currIndex }) => currIndex,
    /** Whether there is no card, or the user has swiped past all of them. */
    isAtEnd: ({ cards, currIndex }) => currIndex >= cards.length,
    /** Whether this card is the visible one. */
    isCurrentCard: ({ cards, currIndex }, key) => cards[currIndex]?.key === key,
    userById: ({ cards }, userId) => cards.find(({ user }) => user.id === userId)?.user,
    isLoading: ({ isLoading }) => isLoading,
    /** Whether there are unsent dislikes, or the feed has to be fetched again. */
    needsRetry: ({ dislikedInOffline, error }) => dislikedInOffline.length > 0 || error === SwipesErrors.Unknown,
    error: ({ error }) => error,
  })
  const actions = {
    fetchUsers: fetchUsersAction,
    swipeNext: swipeNextAction,
    swipePrev: swipePrevAction,
    resetSwipesIndex: resetSwipesIndexAction,
    resetDislikedUsers: resetDislikedUsersAction,
    removeSwipesUser: removeSwipesUserAction,
    returnSwipesUser: returnUserToFeedAction,
    reset: resetSwipesAction,
  }

  const running = startActions(deps, {
    ...actions,
    loadPage: fetchFeedPageAction,
    passCard: dislikeSwipedPersonAction,
    preloadMedia: preloadMediaAction,
  })
  running.add(signedOut$.subscribe(() => resetSwipesAction()))
  running.add(createServerEventListener('swipes')(WsEventType.SearchUpdated, () => fetchUsersAction({ reload: true })))
  const otherAge$ = partners.getCurrentUserMentalAge$().pipe(
    pairwise(),
    filter(([before, now]) => Boolean(before && now)),
  )
  running.add(otherAge$.subscribe(() => fetchUsersAction({ reload: true })))
  running.add(
    enteredForeground$
      // If the server had no people to offer, fetches again, because new people may have signed up meanwhile.
      .pipe(filter(() => subject.value.error === SwipesErrors.NoUsers))
      .subscribe(() => fetchUsersAction({ reload: true })),
  )
  running.add(
    selectors.needsRetry$
      .pipe(switchMap((needsRetry) => (needsRetry ? retryDue$ : EMPTY)))
      .subscribe(() => resetDislikedUsersAction()),
  )

  return {
    store: { swipes: current, swipes$: stream },
    selectors,
    actions: {
      ...actions,
      /** Logs that the user has reached the end of the feed. */
      logNoMoreUsers: () =>
        Logger.log({
          service: LoggerServices.Swipes,
          message: SwipesMessages.NoMoreUsersScreen,
          payload: { users: subject.value.lastPageIds },
        }),
    },
    dispose: () => running.unsubscribe(),
  }
}
