import { BehaviorSubject } from 'rxjs'
import { errorForLog } from '@/core/errors'
import { importWithRetries } from '@/core/load-code'
import type { PushListeners, PushNotification } from '@/platform/pushes/push-data'

const lastOpened$ = new BehaviorSubject<PushNotification | undefined>(undefined)
const token$ = new BehaviorSubject('')

interface Handler extends PushListeners {
  /** The one that the user has tapped last. Who comes late still learns of it. */
  lastOpenedPushNotification$: typeof lastOpened$
  /** Where this phone gets its pushes; empty until the system says so. */
  token$: typeof token$
}

/** Takes what the system tells of pushes, from the first moment on. What it takes to serve that loads when it is needed. */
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
