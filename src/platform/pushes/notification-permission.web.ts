import type * as native from './notification-permission'

/** What the browser lets the page do. One without notifications has nothing to allow, and counts as willing. */
const permission = () => globalThis.Notification?.permission ?? 'granted'

export const hasNotificationsPermission: typeof native.hasNotificationsPermission = async () =>
  permission() === 'granted'

export const canRequestNotificationsPermission: typeof native.canRequestNotificationsPermission = async () =>
  permission() === 'default'

export const requestNotificationsPermission: typeof native.requestNotificationsPermission = async () => {
  if (permission() === 'default') await Notification.requestPermission()
  return permission() === 'granted'
}
