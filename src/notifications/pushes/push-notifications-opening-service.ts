import { filter } from 'rxjs'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { createService } from '@/core/create-service'
import { openScreenForPush } from '@/navigation/links/open-link'
import type { PushNotification } from '@/platform/pushes/push-data'
import { PushNotificationsHandler } from './push-notifications-handler'
import { StreamingPushLogger } from './streaming-push-logger'

/** The last one stays the current one, also for a service that starts anew. */
let opened: PushNotification | undefined

const open = (notification: PushNotification) => {
  opened = notification
  const { data } = notification
  if (StreamingPushLogger.isStreamingPush(data)) StreamingPushLogger.log('opened', data)
  else Annals.trackEvent(AnnalsEvents.ViewPushNotification, { 'notification-payload': { ...data } })
  if (data.uri) void openScreenForPush(data.uri)
}

/** Leads to what a tapped push tells of, and reports that it was tapped. */
export const PushNotificationsOpeningService = createService(() =>
  PushNotificationsHandler.lastOpenedPushNotification$
    .pipe(filter((notification) => notification !== undefined && notification !== opened))
    .subscribe((notification) => notification && open(notification)),
)
