import { load, StorageKeys, store } from '@/core/storage'
import { isRecord } from '@/core/utilities/is-record'

/** Whether the user has allowed notifications on this phone. A sign-out doesn't reset this. */
interface NotificationsRequest {
  areNotificationsEnabled: boolean
  /** In ms. The time of the newest request to allow notifications, by the application or by iOS. */
  lastSeenTime?: number
}

/** Loads whether the user has allowed notifications. Undefined if this is unknown. */
export const loadNotificationPermission = async (): Promise<Partial<NotificationsRequest> | undefined> => {
  const stored = await load(StorageKeys.NotificationsRequest)
  return isRecord(stored) ? stored : undefined
}

export const updateNotificationPermission = async (news: NotificationsRequest) => {
  await store(StorageKeys.NotificationsRequest, { ...(await loadNotificationPermission()), ...news })
}
