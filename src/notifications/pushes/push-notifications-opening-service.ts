import { filter } from 'rxjs'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { createService } from '@/core/create-service'
import { openScreenForPush } from '@/navigation/links/open-link'
import type { PushNotification } from '@/platform/pushes/push-data'
import { PushNotificationsHandler } from './push-notifications-handler'
import { StreamingPushLogger } from './streaming-push-logger'

/** The most recently opened push. When this service restarts, it receives the same push again and has to ignore it. */
let opened: PushNotification | undefined

const open = (notification: PushNotification) => {
  opened = notification
  const { data } = notification
  if (StreamingPushLogger.isStreamingPush(data)) StreamingPushLogger.log('opened', data)
  else Annals.trackEvent(AnnalsEvents.ViewPushNotification, { 'notification-payload': { ...data } })
  if (data.uri) void openScreenForPush(data.uri)
}

/** Opens the screen for a tapped push, and reports the tap. */
export const PushNotificationsOpeningService = createService(() =>
  PushNotificationsHandler.lastOpenedPushNotification$
    .pipe(filter((notification) => notification !== undefined && notification !== opened))
    .subscribe((notification) => notification && open(notification)),
)
