import { BehaviorSubject } from 'rxjs'
import { errorForLog } from '@/core/errors'
import { importWithRetries } from '@/core/load-code'
import type { PushListeners, PushNotification } from '@/platform/pushes/push-data'

const lastOpened$ = new BehaviorSubject<PushNotification | undefined>(undefined)
const token$ = new BehaviorSubject('')

interface Handler extends PushListeners {
  /** Emits the push that the user has tapped most recently, or undefined. Later subscribers also receive it. */
  lastOpenedPushNotification$: typeof lastOpened$
  /** This phone's push token. Empty until the system provides it. */
  token$: typeof token$
}

/**
 * Receives pushes from the system, from the beginning of the launch. The code that handles these pushes loads later.
 */
export const PushNotificationsHandler: Handler = {
  lastOpenedPushNotification$: lastOpened$,
  token$,
  onRegister: ({ token }) => token$.next(token),
  onRegistrationError: (error) => console.warn('PN registration error:', errorForLog(error)),
  onNotification: (notification) => lastOpened$.next(notification),
  onAction: async (notification) => {
    const { PushNotificationsActionsHandler } = await importWithRetries(
      () => import('./push-notifications-actions-handler'),
    )
    await PushNotificationsActionsHandler.onAction(notification)
  },
  onBackgroundMessage: async (message) => {
    const { handleBackgroundPush } = await importWithRetries(() => import('./handle-background-push'))
    await handleBackgroundPush(message)
  },
}
