import { type ActionOptions, createUseCase } from '@/core/framework'
import { inOrder, perKey, type Work } from '@/core/work'
import type { GroupChatsDeps } from '../group-chats-deps'

interface Payload extends ActionOptions {
  groupId: string
  messageNumber: number
}

/** Sends the number of the newest message that the user has read to the server. */
export const { action: setSeenMessageNumberAction } = createUseCase(
  'group-chats.set-seen-message-number',
  perKey(
    ({ groupId }: Payload) => groupId,
    inOrder,
  )(async ({ groupId, messageNumber: number }: Payload, { deps, label, request }: Work<GroupChatsDeps>) => {
    const { groups, user } = deps.getState()
    const { seenMessageNumber = 0 } = groups[groupId] ?? {}
    if (!(groupId in groups) || number <= seenMessageNumber) return
    await request(() => deps.apiSetSeenMessageNumber(user.id, groupId, number))
    deps.setSeenMessageNumber(label, { groupId, number })
  }),
)
