import { createServerEventListener, WsEventType } from '@/api/events'
import { UserEventType } from '@/core/enums'
import { createSelectors, createState, startActions } from '@/core/framework'
import { signedOut$ } from '@/models/auth/auth-news'
import { createPeopleApi } from '../people/people-api'
import { isSuperlike, otherUserIdOf } from '../people/user-event'
import { myLikesActions } from './my-likes-actions'
import { createMyLikesReducers, type MyLikesDeps } from './my-likes-reducers'
import { isLikedByMe, MyLikesError, restoreMyLikes } from './my-likes-state'
import { sendLikeOrDislikeAction } from './use-cases/send-opinion'

const onEvent = createServerEventListener('my-likes')

/** The people whom the user has liked, superliked or disliked. */
export const createMyLikesModel = ({ getCurrentUserId }: { getCurrentUserId: () => string }) => {
  const { subject, stream, current } = createState(restoreMyLikes())
  const reducers = createMyLikesReducers(subject)
  const deps: MyLikesDeps = {
    ...createPeopleApi(UserEventType.MyLike),
    ...reducers,
    getCurrentUserId,
    getState: () => subject.value,
    sentSuperlikes: new Set(),
    onFailure: (label) => reducers.setError(label, { error: MyLikesError.Unknown }),
  }
  const running = startActions(deps, { ...myLikesActions, sendOpinion: sendLikeOrDislikeAction })
  running.add(
    onEvent(WsEventType.UserEventsAdded, (like) => {
      if (like.type === UserEventType.MyLike) {
        myLikesActions.addMyLike({ userId: otherUserIdOf(like, getCurrentUserId()), like })
      }
    }),
  )
  running.add(signedOut$.subscribe(() => myLikesActions.reset()))

  return {
    store: { myLikes: current, myLikes$: stream },
    selectors: createSelectors(subject, {
      myLikesIds: ({ people }) => people.ids,
      isLikedByMe,
      isSuperlikedByMe: ({ people }, userId) => isSuperlike(people.get(userId)),
    }),
    actions: myLikesActions,
    dispose: () => running.unsubscribe(),
  }
}
