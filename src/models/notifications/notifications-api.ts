import { api } from '@/api/rest'
import { withNetworkTimeout } from '@/api/rest/with-network-timeout'
import { isRecord } from '@/core/utilities/is-record'
import type { NotificationSubscriptions } from './notifications-state'

const CHANNEL = 'cloudmessages'

const isUsable = ({ subscriptions }: { subscriptions: NotificationSubscriptions }) => isRecord(subscriptions)

const muteOf = (userId: string, groupId: string) => api.common.groupmessages.group(userId, groupId).notifications.mute

/**
 * The requests for subscriptions have a time limit, because the user can't change these settings until the response
 * arrives.
 */
export const notificationsApi = {
  apiGetNotificationSubscriptions: (userId: string) =>
    api.notifications.subscriptions(userId, CHANNEL).get$().pipe(withNetworkTimeout(isUsable)),
  apiPatchNotificationSubscriptions: (userId: string, subscriptions: NotificationSubscriptions) =>
    api.notifications.subscriptions(userId, CHANNEL).patch$(subscriptions).pipe(withNetworkTimeout()),
  apiGetGroupMessagesNotificationStatus: (userId: string, groupId: string) => muteOf(userId, groupId).get$(),
  /** Mutes the group chat until the user unmutes it. */
  apiPostGroupMessagesNotificationStatus: (userId: string, groupId: string) =>
    muteOf(userId, groupId).post$({ ttl: null }),
  apiDeleteGroupMessagesNotificationStatus: (userId: string, groupId: string) => muteOf(userId, groupId).delete$(),
}
