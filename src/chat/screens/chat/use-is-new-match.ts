import { context } from '@/context'
import { useIsContact, useMatch, useStream } from '@/hooks'

/** Whether it is known that a match hasn't been written to yet, before their chat has been read. */
export const useIsNewMatch = (userId: string) => {
  const { selectors } = context.contacts
  const isAwaited = useStream(selectors.isAwaited$)
  const isUnknown = useStream(selectors.isUnknown$)
  const hasChat = useIsContact(userId)
  const isMatch = useMatch(userId) !== undefined
  return isMatch && !hasChat && !isAwaited && !isUnknown
}
