import { api } from '@/api/rest'
import type { NotificationSubscriptions } from './notifications-state'

const CHANNEL = 'cloudmessages'

const muteOf = (userId: string, groupId: string) => api.common.groupmessages.group(userId, groupId).notifications.mute

export const notificationsApi = {
  apiGetNotificationSubscriptions: (userId: string) => api.notifications.subscriptions(userId, CHANNEL).get$(),
  apiPatchNotificationSubscriptions: (userId: string, subscriptions: NotificationSubscriptions) =>
    api.notifications.subscriptions(userId, CHANNEL).patch$(subscriptions),
  apiGetGroupMessagesNotificationStatus: (userId: string, groupId: string) => muteOf(userId, groupId).get$(),
  /** Mutes the group until it is told otherwise. */
  apiPostGroupMessagesNotificationStatus: (userId: string, groupId: string) =>
    muteOf(userId, groupId).post$({ ttl: null }),
  apiDeleteGroupMessagesNotificationStatus: (userId: string, groupId: string) => muteOf(userId, groupId).delete$(),
}
