import { context } from '@/context'
import { createService } from '@/core/create-service'
import { dispatcher } from '@/core/framework'

/** Whenever the matches are read, so is who of them is new or online. */
export const MatchesMonitor = createService(() => {
  const { fetchMatches, fetchMatchesSortedByStatus } = context.matches.actions
  return dispatcher.ofType(fetchMatches.type).subscribe(() => fetchMatchesSortedByStatus())
})
