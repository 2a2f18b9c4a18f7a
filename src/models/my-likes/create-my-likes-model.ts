import { createServerEventListener, WsEventType } from '@/api/events'
import { UserEventType } from '@/core/enums'
import { createSelectors, createState, startActions } from '@/core/framework'
import { signedOut$ } from '@/models/auth/auth-news'
import { peopleApi } from '../people/people-api'
import { isSuper, peerOf } from '../people/user-event'
import { myLikesActions } from './my-likes-actions'
import { createMyLikesReducers, type MyLikesDeps } from './my-likes-reducers'
import { initialMyLikes, isLikedByMe, MyLikesError } from './my-likes-state'
import { sendOpinionAction } from './use-cases/send-opinion'

const onEvent = createServerEventListener('my-likes')

/** What the signed-in person thinks of others. */
export const createMyLikesModel = ({ getCurrentUserId }: { getCurrentUserId: () => string }) => {
  const { subject, stream, current } = createState(initialMyLikes())
  const reducers = createMyLikesReducers(subject)
  const deps: MyLikesDeps = {
    ...peopleApi(UserEventType.MyLike),
    ...reducers,
    getCurrentUserId,
    getState: () => subject.value,
    sentSuperlikes: new Set(),
    onFailure: (label) => reducers.setError(label, { error: MyLikesError.Unknown }),
  }
  const running = startActions(deps, { ...myLikesActions, sendOpinion: sendOpinionAction })
  running.add(
    onEvent(WsEventType.UserEventsAdded, (like) => {
      if (like.type === UserEventType.MyLike) {
        myLikesActions.addMyLike({ userId: peerOf(like, getCurrentUserId()), like })
      }
    }),
  )
  running.add(signedOut$.subscribe(() => myLikesActions.reset()))

  return {
    store: { myLikes: current, myLikes$: stream },
    selectors: createSelectors(subject, {
      myLikesIds: ({ people }) => people.ids,
      isLikedByMe,
      isSuperlikedByMe: ({ people }, userId) => isSuper(people.get(userId)),
    }),
    actions: myLikesActions,
    dispose: () => running.unsubscribe(),
  }
}
