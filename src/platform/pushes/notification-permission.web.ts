import type * as native from './notification-permission'

/** The browser's permission to show notifications. Counts as "granted" if the browser doesn't support them. */
const permission = () => globalThis.Notification?.permission ?? 'granted'

export const hasNotificationsPermission: typeof native.hasNotificationsPermission = async () =>
  permission() === 'granted'

export const canRequestNotificationsPermission: typeof native.canRequestNotificationsPermission = async () =>
  permission() === 'default'

export const requestNotificationsPermission: typeof native.requestNotificationsPermission = async () => {
  if (permission() === 'default') await Notification.requestPermission()
  return permission() === 'granted'
}
