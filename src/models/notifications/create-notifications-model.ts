import { errorMessageOf } from '@/core/errors'
import { createSelectors, createState, createUseCase, LoadState, startActions } from '@/core/framework'
import { Session } from '@/core/session'
import { latest, type Work } from '@/core/work'
import { signedOut$ } from '@/models/auth/auth-news'
import { notificationsApi } from './notifications-api'
import { createNotificationsReducers, type NotificationsDeps } from './notifications-reducers'
import {
  NotificationsError,
  removeFromPersistence,
  restoreNotifications,
  storeToPersistence,
} from './notifications-state'
import {
  fetchGroupChatNotificationStatusAction,
  updateGroupChatNotificationStatusAction,
} from './use-cases/group-chats'
import { fetchNotificationSubscriptionsAction, updateNotificationSubscriptionsAction } from './use-cases/subscriptions'

const { action: resetAction } = createUseCase(
  'notifications.reset',
  latest((_: void, { deps, label }: Work<NotificationsDeps>) => {
    deps.reset(label)
    removeFromPersistence()
  }),
)

const actions = {
  reset: resetAction,
  fetchNotificationSubscriptions: fetchNotificationSubscriptionsAction,
  updateNotificationSubscriptions: updateNotificationSubscriptionsAction,
  fetchGroupChatNotificationStatus: fetchGroupChatNotificationStatusAction,
  updateGroupChatNotificationStatus: updateGroupChatNotificationStatusAction,
}

/** The model of the push settings: which kinds of pushes the user gets, and which group chats are muted. */
export const createNotificationsModel = ({ getCurrentUserId }: { getCurrentUserId: () => string }) => {
  const { subject, stream, current } = createState(restoreNotifications())
  const reducers = createNotificationsReducers(subject)
  const running = startActions<NotificationsDeps>(
    {
      ...notificationsApi,
      ...reducers,
      getCurrentUserId,
      getState: () => subject.value,
      persist: () => storeToPersistence(subject.value),
      onFailure: (label, error) =>
        reducers.setError(label, { error: errorMessageOf(error) || NotificationsError.Unknown }),
    },
    actions,
  )
  running.add(
    Session.begun$.subscribe(() =>
      reducers.setLoadState('session', {
        notificationSubscriptionsLoadState: LoadState.Initial,
        groupChatIsMutedLoadState: LoadState.Initial,
      }),
    ),
  )
  running.add(signedOut$.subscribe(() => actions.reset()))

  return {
    store: { notifications: current, notifications$: stream },
    selectors: createSelectors(subject, {
      groupChatNotificationsState: ({ groupChatNotificationsState }) => groupChatNotificationsState,
      isGroupChatMuted: ({ groupChatNotificationsState }, groupId) => groupChatNotificationsState[groupId] === true,
      /** Whether the mute setting of a group chat is being fetched or changed. */
      isGroupChatStatusPending: ({ groupChatIsMutedLoadState, groupChatIsMutedUpdateState }) =>
        groupChatIsMutedLoadState === LoadState.Pending || groupChatIsMutedUpdateState === LoadState.Pending,
    }),
    actions,
    dispose: () => running.unsubscribe(),
  }
}
