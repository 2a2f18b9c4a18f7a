import { Annals, AnnalsEvents } from '@/core/analytics'
import { config } from '@/core/configuration'
import { initialLocalStorage, StorageKeys } from '@/core/storage'
import { hasTimePassed } from '@/core/utilities/has-time-passed'
import {
  loadNotificationPermission,
  updateNotificationPermission,
} from '@/models/notifications/notification-permission'
import { PopupProvider } from '@/navigation/popups/popup-provider'
import { showScreenAsPopup } from '@/navigation/popups/show-screen-as-popup'
import { RootRoutes } from '@/navigation/routes'
import { platformName } from '@/platform/device/platform-name'
import { hasNotificationsPermission, requestNotificationsPermission } from '@/platform/pushes/notification-permission'

const showTurnOnNotifications = () => showScreenAsPopup(RootRoutes.TurnOnNotifications)
export const showTurnOnNotificationsScreen = () => PopupProvider.showPopup(showTurnOnNotifications)

/** In ms. How long to wait before the user is asked again. Developers can set another time. */
const pause = () => {
  const { [StorageKeys.NotificationsScreenTimeDiff]: chosen } = initialLocalStorage
  return typeof chosen === 'number' ? chosen : config.config['notifications-screen-time-diff']
}

const track = (areEnabled: boolean, screen: string) =>
  Annals.trackEvent(areEnabled ? AnnalsEvents.EnableNotifications : AnnalsEvents.DisableNotifications, { screen })

/**
 * Opens the system's dialog, which iPhones show only once. If the user refuses, the application's own screen follows on
 * another day.
 */
const askFirst = async () => {
  const areNotificationsEnabled = await requestNotificationsPermission()
  track(areNotificationsEnabled, 'SystemModal')
  await updateNotificationPermission({ areNotificationsEnabled, lastSeenTime: Date.now() })
}

export const PushNotificationsPermissionsChecker = {
  /** Stores whether notifications are allowed on this phone. If not, asks the user from time to time to allow them. */
  async checkAndRequestPermissions() {
    const areEnabled = await hasNotificationsPermission()
    const before = await loadNotificationPermission()
    if (platformName() === 'ios') {
      if (!areEnabled && !before) return askFirst()
      void requestNotificationsPermission()
    }
    if (before?.areNotificationsEnabled !== areEnabled) {
      track(areEnabled, areEnabled && !before ? 'DefaultState' : 'ClosedState')
      await updateNotificationPermission({ areNotificationsEnabled: areEnabled })
    }
    const { lastSeenTime } = before ?? {}
    const isDue = lastSeenTime === undefined || hasTimePassed(lastSeenTime, pause())
    if (!areEnabled && isDue) showTurnOnNotificationsScreen()
  },
}
