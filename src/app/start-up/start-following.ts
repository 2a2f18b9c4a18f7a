import { Logger, logUseCaseFailures } from '@/core/logger'

/** What follows the signed-in user from the start; the stored values must be there. */
export const startFollowing = () => {
  Logger.start({ getUserId: () => '' })
  logUseCaseFailures()
}
