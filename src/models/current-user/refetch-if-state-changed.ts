import type { ObservableInput } from 'rxjs'
import type { RetryStrategy } from '@/core/framework'
import type { Work } from '@/core/work'
import type { CurrentUserDeps } from './current-user-deps'
import type { CurrentUserState } from './current-user-state'

/**
 * Fetches data. If `part` of the state has changed during the fetch, fetches the data again, because the response may
 * be outdated.
 */
export const refetchIfStateChanged = async <T>(
  work: Work<CurrentUserDeps>,
  part: (state: CurrentUserState) => unknown,
  read: (me: string) => ObservableInput<T>,
  retry?: RetryStrategy,
): Promise<T> => {
  const before = part(work.deps.getState())
  const answer = await work.request(read, retry)
  return part(work.deps.getState()) === before ? answer : refetchIfStateChanged(work, part, read, retry)
}
