import { createServerEventListener, WsEventType } from '@/api/events'
import { UserEventType } from '@/core/enums'
import { createSelectors, createState, startActions } from '@/core/framework'
import { signedOut$ } from '@/models/auth/auth-news'
import { type PeopleApi, peopleApi } from '../people/people-api'
import { isAwaited, isUnknown, mergeAndTell } from '../people/people-state'
import { isSuper, peerOf } from '../people/user-event'
import { likesActions } from './likes-actions'
import { createLikesReducers, type LikesDeps } from './likes-reducers'
import { initialLikes, LikesError } from './likes-state'

const onEvent = createServerEventListener('likes')

interface LikesPartners {
  getCurrentUserId: () => string
  /** Somebody liked back is a match. Who still stands here can't have heard of it. */
  checkLikedUsers: (payload: { weightedIds: string[] }) => void
}

/** Who likes the signed-in user. */
export const createLikesModel = (
  { getCurrentUserId, checkLikedUsers }: LikesPartners,
  api: PeopleApi = peopleApi(UserEventType.Like),
) => {
  const { subject, stream, current } = createState(initialLikes())
  const reducers = createLikesReducers(subject)
  const merge = mergeAndTell(() => subject.value, reducers.merge, likesActions.markAsRead)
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
      const userId = peerOf(event, getCurrentUserId())
      if (event.type === UserEventType.Like) likesActions.addLike({ userId, event })
      if (event.type === UserEventType.Match) likesActions.removeLike({ userId })
    }),
  )
  running.add(
    onEvent(WsEventType.UserEventsRemoved, (event) => {
      if (event.type !== UserEventType.Like) return
      likesActions.removeLike({ userId: peerOf(event, getCurrentUserId()) })
    }),
  )
  running.add(signedOut$.subscribe(() => likesActions.reset()))

  return {
    store: { likes: current, likes$: stream },
    selectors: createSelectors(subject, {
      likesIds: ({ people }) => people.ids,
      likeById: ({ people }, userId) => people.get(userId),
      isSuperliked: ({ people }, userId) => isSuper(people.get(userId)),
      unreadMessages: ({ people }) => people.unread,
      error: ({ error }) => error,
      isUnknown,
      isAwaited,
    }),
    actions: likesActions,
    dispose: () => running.unsubscribe(),
  }
}
