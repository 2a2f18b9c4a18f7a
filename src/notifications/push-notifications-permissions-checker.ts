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

/** How long the application doesn't ask again. Developers can set a time of their own. */
const pause = () => {
  const { [StorageKeys.NotificationsScreenTimeDiff]: chosen } = initialLocalStorage
  return typeof chosen === 'number' ? chosen : config.config['notifications-screen-time-diff']
}

const track = (areEnabled: boolean, screen: string) =>
  Annals.trackEvent(areEnabled ? AnnalsEvents.EnableNotifications : AnnalsEvents.DisableNotifications, { screen })

/** The system's question is the first one on an iPhone; the application's own waits for another day. */
const askFirst = async () => {
  const areNotificationsEnabled = await requestNotificationsPermission()
  track(areNotificationsEnabled, 'SystemModal')
  await updateNotificationPermission({ areNotificationsEnabled, lastSeenTime: Date.now() })
}

export const PushNotificationsPermissionsChecker = {
  /** Notes whether the phone shows notifications, and asks for it now and then as long as it doesn't. */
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
