import { type ActionOptions, createUseCase, LoadState } from '@/core/framework'
import { latest, perKey, type Work } from '@/core/work'
import { fetchNewestMessages, fetchOlderMessages, refetchOlderMessages } from '../fetching'
import type { GroupChatsDeps } from '../group-chats-deps'
import { type GroupHistory, isPendingOrRejected } from '../group-history'

interface Payload extends ActionOptions {
  groupId: string
}

interface NewestPayload extends Payload {
  /** The chat is being opened: all but its newest messages are read anew when somebody looks at them. */
  isInitial?: boolean
  /** The user has asked for it. */
  isRefreshing?: boolean
}

const inGroup = perKey(({ groupId }: Payload) => groupId, latest)

/** It is known from the list of groups, and stands in the chat before the others have been read. */
const showLastMessage = (history: GroupHistory, { deps, label }: Work<GroupChatsDeps>) => {
  const { groups, groupsRequestFromNumber } = deps.getState()
  const message = groups[history.groupId]?.lastMessage
  const firstNumber = groupsRequestFromNumber[history.groupId] ?? 0
  if (message && message.number >= firstNumber) deps.addMessage(label, { history, message })
}

/** After a break the open chat is read by itself, and whoever reads further up stays there. */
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
    const isOpening = isPendingOrRejected(history.loads.initial) // maybe since a read that has failed, or that this one replaces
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
