import { filter, merge } from 'rxjs'
import { api } from '@/api/rest'
import { launchContext } from '@/context/launch-context'
import { Annals } from '@/core/analytics'
import { config } from '@/core/configuration'
import { Logger, logUncaughtErrors } from '@/core/logger'
import { NetInfo } from '@/core/net-info'
import { sessionRefused$, signedOut$ } from '@/models/auth/auth-news'
import { replacePushToken } from '@/notifications/pushes/push-token'
import { MarketingTracker } from '../services/marketing-tracker'
import { CrashReporter } from './crash-reporter'

/**
 * Emits when the server refuses the session, or when another user signs in after a lost session. The server may still
 * send pushes for the previous user to this phone.
 */
const sessionLost$ = merge(sessionRefused$, signedOut$.pipe(filter(({ hasSuccessor }) => hasSuccessor === true)))

/** Starts logging, analytics and the configuration. Call this after the stored values are loaded. */
export const startCoreServices = () => {
  config.start(launchContext.currentUser.selectors)
  Logger.start({ getUserId: () => launchContext.auth.selectors.userId })
  logUncaughtErrors()
  NetInfo.start()
  Annals.start({ api, marketing: MarketingTracker })
  sessionLost$.subscribe(replacePushToken)
  CrashReporter.followUser(launchContext.auth.selectors.userId$)
}
