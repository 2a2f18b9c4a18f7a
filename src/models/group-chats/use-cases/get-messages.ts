import { type ActionOptions, createUseCase, LoadState } from '@/core/framework'
import { latest, perKey, type Work } from '@/core/work'
import { fetchNewestMessages, fetchOlderMessages, refetchOlderMessages } from '../fetching'
import type { GroupChatsDeps } from '../group-chats-deps'
import { type GroupHistory, isPendingOrRejected } from '../group-history'

interface Payload extends ActionOptions {
  groupId: string
}

interface NewestPayload extends Payload {
  /** Whether the user is opening the chat. */
  isInitial?: boolean
  /** Whether the user has asked to refresh the chat. */
  isRefreshing?: boolean
}

const inGroup = perKey(({ groupId }: Payload) => groupId, latest)

/** Shows the newest message until the other messages are fetched. The list of groups already contains this message. */
const showLastMessage = (history: GroupHistory, { deps, label }: Work<GroupChatsDeps>) => {
  const { groups, groupsRequestFromNumber } = deps.getState()
  const message = groups[history.groupId]?.lastMessage
  const firstNumber = groupsRequestFromNumber[history.groupId] ?? 0
  if (message && message.number >= firstNumber) deps.addMessage(label, { history, message })
}

/** Fetches the newest messages when a chat is opened or refreshed, and after the connection was lost. */
export const { action: getNewMessagesAction } = createUseCase(
  'group-chats.get-new-messages',
  inGroup(async (payload: NewestPayload, work: Work<GroupChatsDeps>) => {
    const { groupId, isInitial = false, isRefreshing = false } = payload
    const { deps, label, request } = work
    deps.setOpenGroup(label, { groupId })
    const history = await request(() => deps.openHistory(groupId))
    const loads = {
      ...(isInitial && { initial: LoadState.Pending }),
      ...(isRefreshing && { refresh: LoadState.Pending }),
    }
    deps.setLoads(label, { history, loads })
    showLastMessage(history, work)
    // Also true if an earlier attempt to open the chat has failed or was interrupted.
    const isOpening = isPendingOrRejected(history.loads.initial)
    try {
      const isMember = await fetchNewestMessages(history, work, isOpening)
      deps.settleNewest(label, { history, loadState: isMember ? LoadState.Fulfilled : LoadState.Rejected })
      if (isMember) await refetchOlderMessages(history, work)
    } catch (error) {
      deps.settleNewest(label, { history, loadState: LoadState.Rejected })
      throw error
    }
  }),
)

export const { action: getPreviousMessagesAction } = createUseCase(
  'group-chats.get-previous-messages',
  inGroup(async ({ groupId }: Payload, work: Work<GroupChatsDeps>) => {
    const { deps, label, request } = work
    if (!(groupId in deps.getState().groups)) return
    const history = await request(() => deps.openHistory(groupId))
    deps.setLoads(label, { history, loads: { previous: LoadState.Pending } })
    try {
      await fetchOlderMessages(history, work)
      deps.setLoads(label, { history, loads: { previous: LoadState.Fulfilled } })
    } catch (error) {
      deps.setLoads(label, { history, loads: { previous: LoadState.Rejected } })
      throw error
    }
  }),
)
