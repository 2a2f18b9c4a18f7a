import { load, StorageKeys, store } from '@/core/storage'
import { isRecord } from '@/core/utilities/is-record'

/** What this phone has answered. It stays when its person signs out. */
interface NotificationsRequest {
  areNotificationsEnabled: boolean
  /** When the user last dismissed or answered the application's own question. */
  lastSeenTime?: number
}

/** Nothing as long as nobody was asked. */
export const loadNotificationPermission = async (): Promise<Partial<NotificationsRequest> | undefined> => {
  const stored = await load(StorageKeys.NotificationsRequest)
  return isRecord(stored) ? stored : undefined
}

export const updateNotificationPermission = async (news: NotificationsRequest) => {
  await store(StorageKeys.NotificationsRequest, { ...(await loadNotificationPermission()), ...news })
}
