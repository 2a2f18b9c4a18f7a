import { createServerEventListener, WsEventType } from '@/api/events'
import { UserEventType } from '@/core/enums'
import { createSelectors, createState, startActions } from '@/core/framework'
import { signedOut$ } from '@/models/auth/auth-news'
import { createPeopleApi, type PeopleApi } from '../people/people-api'
import { hasFetchFailed, isFirstFetchPending, mergeAndResendReadMarks } from '../people/people-state'
import { isSuperlike, otherUserIdOf } from '../people/user-event'
import { likesActions } from './likes-actions'
import { createLikesReducers, type LikesDeps } from './likes-reducers'
import { LikesError, restoreLikes } from './likes-state'

const onEvent = createServerEventListener('likes')

interface LikesModelOptions {
  getCurrentUserId: () => string
  /**
   * Called with the people who like the user. If the user has liked one of them, too, the server has probably lost that
   * like. The like is then sent again.
   */
  checkLikedUsers: (payload: { weightedIds: string[] }) => void
}

/** The people who like the user. */
export const createLikesModel = (
  { getCurrentUserId, checkLikedUsers }: LikesModelOptions,
  api: PeopleApi = createPeopleApi(UserEventType.Like),
) => {
  const { subject, stream, current } = createState(restoreLikes())
  const reducers = createLikesReducers(subject)
  const merge = mergeAndResendReadMarks(() => subject.value, reducers.merge, likesActions.markAsRead)
  const deps: LikesDeps = {
    ...api,
    ...reducers,
    merge: (label, page) => {
      merge(label, page)
      checkLikedUsers({ weightedIds: [...page.people.keys()] })
    },
    getCurrentUserId,
    getState: () => subject.value,
    onFailure: (label) => reducers.setError(label, { error: LikesError.Unknown }),
  }
  const running = startActions(deps, likesActions)

  running.add(
    onEvent(WsEventType.UserEventsAdded, (event) => {
      const userId = otherUserIdOf(event, getCurrentUserId())
      if (event.type === UserEventType.Like) likesActions.addLike({ userId, event })
      if (event.type === UserEventType.Match) likesActions.removeLike({ userId })
    }),
  )
  running.add(
    onEvent(WsEventType.UserEventsRemoved, (event) => {
      if (event.type !== UserEventType.Like) return
      likesActions.removeLike({ userId: otherUserIdOf(event, getCurrentUserId()) })
    }),
  )
  running.add(signedOut$.subscribe(() => likesActions.reset()))

  return {
    store: { likes: current, likes$: stream },
    selectors: createSelectors(subject, {
      likesIds: ({ people }) => people.ids,
      likeById: ({ people }, userId) => people.get(userId),
      isSuperliked: ({ people }, userId) => isSuperlike(people.get(userId)),
      unreadMessages: ({ people }) => people.unread,
      error: ({ error }) => error,
      isUnknown: hasFetchFailed,
      isFirstFetchPending,
    }),
    actions: likesActions,
    dispose: () => running.unsubscribe(),
  }
}
