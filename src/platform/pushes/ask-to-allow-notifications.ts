import { openSystemSettings } from '@/platform/sharing/links'
import { canRequestNotificationsPermission, requestNotificationsPermission } from './notification-permission'

/**
 * Shows the system's question, or its settings when that was refused for good. False when the answer comes later, with
 * the return from the settings.
 */
export const askToAllowNotifications = async () => {
  if (!(await canRequestNotificationsPermission())) return !openSystemSettings()
  await requestNotificationsPermission()
  return true
}
