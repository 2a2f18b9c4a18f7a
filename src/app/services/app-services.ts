import { Subscription } from 'rxjs'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { createService } from '@/core/create-service'
import { Session } from '@/core/session'
import { keepTimeZoneCurrent } from '@/core/time-zone'
import { signedOut$ } from '@/models/auth/auth-news'
import { PopupProvider } from '@/navigation/popups/popup-provider'
import { LocalNotifications } from '@/notifications/local-notifications'
import { PushAddressRemovals } from '@/notifications/pushes/push-address-removals'
import { PushNotificationsOpeningService } from '@/notifications/pushes/push-notifications-opening-service'
import { PushNotificationsUpdateToken } from '@/notifications/pushes/push-notifications-update-token'
import { showAccountChangePopups } from '../popups/show-account-change-popups'
import { AdTrackingOfferrer, AdTrackingService } from './ad-tracking'
import { NavigationBarService, StatusBarService } from './bar-services'
import { deleteCachedMedia, initializeFilesystem } from './cache-folders'
import { MarketingTracker } from './marketing-tracker'
import { NavigationTracker } from './navigation-tracker'
import { runUserServices } from './run-user-services'
import { ThreeDViewService } from './three-d-view'
import { restartOnWidthChange } from './window-width'

/** Fetches data that users without an account need, too, such as the quiz's questions and the totems. */
const fetchCatalogues = () => {
  context.totems.actions.fetchTotemsConfig()
  context.quiz.actions.fetchQuizQuestions()
  context.badges.actions.fetchBadgesConfig()
  context.pronouns.actions.fetchPronounsConfig()
}

/** The services that always run, with and without a signed-in user. */
export const AppServices = createService(() => {
  const running = new Subscription()
  running.add(StatusBarService.start())
  running.add(NavigationBarService.start())
  running.add(restartOnWidthChange())
  running.add(keepTimeZoneCurrent())
  running.add(NavigationTracker.start())
  running.add(Session.start({ trackAppOpen: () => Annals.trackEvent(AnnalsEvents.AppOpen) }))
  initializeFilesystem()
  if (!context.auth.selectors.userId) fetchCatalogues()
  running.add(ThreeDViewService.start())
  running.add(AdTrackingOfferrer.start())
  running.add(AdTrackingService.start())
  MarketingTracker.start()
  running.add(LocalNotifications.start())
  running.add(PushNotificationsOpeningService.start())
  running.add(
    signedOut$.subscribe(({ userId, streamingJWT }) => {
      PushNotificationsUpdateToken.deleteFCMTokenForUser(userId, streamingJWT)
      void deleteCachedMedia()
    }),
  )
  void PushAddressRemovals.resume()
  running.add(PopupProvider.start())
  running.add(showAccountChangePopups())
  running.add(runUserServices())
  return running
})
