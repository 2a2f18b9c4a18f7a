import type { BehaviorSubject } from 'rxjs'
import { createReducer } from '@/core/framework'
import type { ActionWorkDeps } from '@/core/work'
import type { notificationsApi } from './notifications-api'
import {
  type NotificationsState,
  reset,
  setError,
  setGroupChatMuted,
  setLoadState,
  setNotificationSubscriptions,
} from './notifications-state'

export const createNotificationsReducers = (subject: BehaviorSubject<NotificationsState>) => ({
  setNotificationSubscriptions: createReducer(
    'notifications.set-notification-subscriptions',
    setNotificationSubscriptions,
    subject,
  ),
  setGroupChatIsMuted: createReducer('notifications.set-group-chat-is-muted', setGroupChatMuted, subject),
  setLoadState: createReducer('notifications.set-load-state', setLoadState, subject),
  setError: createReducer('notifications.set-error', setError, subject),
  reset: createReducer('notifications.reset', reset, subject),
})

export interface NotificationsDeps
  extends ActionWorkDeps,
    ReturnType<typeof createNotificationsReducers>,
    Readonly<typeof notificationsApi> {
  getState: () => NotificationsState
  persist: () => void
}
