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

/**
 * Creates all models. This has to happen before the first server event arrives, because a model misses all earlier
 * events.
 */
const createModels = () => Object.values(context)

const startIfEnabled = async (tag: ExperimentTags, service: typeof NewStarsTracker, running: Subscription) => {
  if (await FeatureResolver.resolve(tag)) running.add(service.start())
}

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

/** The services that run while a user is signed in. */
export const AuthorizedUserServices = createService(() => {
  const running = new Subscription()
  startConnections(context.auth.selectors.userId)
  running.add(showTotemIn3dView())
  running.add(() => {
    stopConnections()
    LocalNotifications.start() // starts the notices again, which drops this user's waiting notices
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
