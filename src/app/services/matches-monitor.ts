import { context } from '@/context'
import { createService } from '@/core/create-service'
import { dispatcher } from '@/core/framework'

/**
 * Whenever `fetchMatches` is called, also fetches the first page in another order: new matches and online people first.
 */
export const MatchesMonitor = createService(() => {
  const { fetchMatches, fetchMatchesSortedByStatus } = context.matches.actions
  return dispatcher.ofType(fetchMatches.type).subscribe(() => fetchMatchesSortedByStatus())
})
