import { api } from '@/api/rest'
import { Annals } from '@/core/analytics'
import { config } from '@/core/configuration'
import { context } from '@/core/context'
import { Logger, logUseCaseFailures } from '@/core/logger'
import { MarketingTracker } from '../services/marketing-tracker'
import { CrashReporter } from './crash-reporter'

/** What follows the signed-in user for the life of the process. The models seed from the stored values. */
export const startFollowing = () => {
  config.start(context.currentUser.selectors)
  Logger.start({ getUserId: () => context.auth.selectors.userId })
  logUseCaseFailures()
  Annals.start({ api, marketing: MarketingTracker })
  CrashReporter.followUser(context.auth.selectors.userId$)
}
