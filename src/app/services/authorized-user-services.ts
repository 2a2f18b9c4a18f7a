import { defer, filter, Subscription, startWith, switchMap } from 'rxjs'
import { wsEvents } from '@/api/events'
import { GCConnection } from '@/api/group-chat'
import { context } from '@/context'
import { FeatureResolver } from '@/core/configuration'
import { createService } from '@/core/create-service'
import { ExperimentTags } from '@/core/enums'
import { repeatUntilDone } from '@/core/retries'
import { LocalNotifications } from '@/notifications/local-notifications'
import { PushNotificationsResetBadgeService } from '@/notifications/pushes/push-notifications-reset-badge-service'
import { PushNotificationsUpdateToken } from '@/notifications/pushes/push-notifications-update-token'
import { MarketingTracker } from './marketing-tracker'
import { MatchesMonitor } from './matches-monitor'
import { NewStarsTracker } from './new-stars-tracker'
import { PerfectMatchTracker } from './perfect-match-tracker'
import { SessionMonitor } from './session-monitor'
import { OrderedInitActionsService } from './start-up-fetches/ordered-init-actions-service'
import { showTotemIn3dView } from './three-d-view'
import { TotemProgressBarsTracker } from './totem-progress-bars-tracker'
import { UserStatusMonitor } from './user-status-monitor'

/** Models follow the events from the moment they exist: each has to, before the first event comes. */
const createModels = () => Object.values(context)

/** Runs a service for those who have its feature. */
const startIfEnabled = async (tag: ExperimentTags, service: typeof NewStarsTracker, running: Subscription) => {
  if (await FeatureResolver.resolve(tag)) running.add(service.start())
}

/** Only some people can dress their totems. */
const outfits$ = defer(() => FeatureResolver.resolve(ExperimentTags.TotemCustomization)).pipe(
  filter(Boolean),
  switchMap(() => repeatUntilDone(context.benefits.actions.fetchUserTotemCustomizations, undefined)),
)

const startConnections = (userId: string) => {
  createModels()
  MatchesMonitor.start()
  wsEvents.start(userId)
  GCConnection.start()
  OrderedInitActionsService.start()
  context.messages.actions.deliverChanges()
  FeatureResolver.start(context.currentUser.selectors)
  MarketingTracker.setCustomerUserId(userId)
}

const stopConnections = () => {
  GCConnection.stop()
  wsEvents.stop()
  OrderedInitActionsService.stop()
  MatchesMonitor.stop()
  FeatureResolver.stop()
}

/** What runs while somebody is signed in. The models forget that person by themselves. */
export const AuthorizedUserServices = createService(() => {
  const running = new Subscription()
  startConnections(context.auth.selectors.userId)
  running.add(showTotemIn3dView())
  running.add(() => {
    stopConnections()
    LocalNotifications.start() // anew: what waits was for this person
  })
  running.add(repeatUntilDone(context.streaming.actions.getJWT, undefined).subscribe())
  running.add(
    wsEvents.longOutages$
      .pipe(
        startWith(undefined),
        switchMap(() => outfits$),
      )
      .subscribe(),
  )
  running.add(TotemProgressBarsTracker.start())
  running.add(PushNotificationsUpdateToken.start())
  running.add(PushNotificationsResetBadgeService.start())
  running.add(UserStatusMonitor.start())
  running.add(SessionMonitor.start())
  running.add(LocalNotifications.startAuthorized())
  startIfEnabled(ExperimentTags.PerfectMatch, PerfectMatchTracker, running)
  startIfEnabled(ExperimentTags.NewStars, NewStarsTracker, running)
  return running
})
