import { openSystemSettings } from '@/platform/sharing/links'
import { canRequestNotificationsPermission, requestNotificationsPermission } from './notification-permission'

/**
 * Asks the user to allow notifications, and resolves with true after any answer. If a phone can't ask any more, this
 * opens its settings instead, and resolves with false.
 */
export const askToAllowNotifications = async () => {
  if (!(await canRequestNotificationsPermission())) return !openSystemSettings()
  await requestNotificationsPermission()
  return true
}
