import { context } from '@/context'
import { useIsContact, useMatch, useStream } from '@/hooks'

/** Whether the person is a match with whom no chat exists yet. False until the list of chats is fetched. */
export const useIsNewMatch = (userId: string) => {
  const { selectors } = context.contacts
  const isFirstFetchPending = useStream(selectors.isFirstFetchPending$)
  const isUnknown = useStream(selectors.isUnknown$)
  const hasChat = useIsContact(userId)
  const isMatch = useMatch(userId) !== undefined
  return isMatch && !hasChat && !isFirstFetchPending && !isUnknown
}
