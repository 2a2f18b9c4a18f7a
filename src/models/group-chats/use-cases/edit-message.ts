import { type ActionOptions, createUseCase } from '@/core/framework'
import { inOrder, perKey, type Work } from '@/core/work'
import { idWhenSent } from '../delivery'
import type { GroupChatsDeps } from '../group-chats-deps'
import { findMessage } from '../group-history'
import { changesIn } from '../group-message'

interface EditPayload extends ActionOptions {
  groupId: string
  messageId: string
  text: string
}

/** Shows the new text once the service has it. Of several the last one stays. */
export const { action: editMessageAction } = createUseCase(
  'group-chats.edit-message-action',
  perKey(
    ({ messageId }: EditPayload) => messageId,
    inOrder,
  )(async ({ groupId, messageId, text }: EditPayload, work: Work<GroupChatsDeps>) => {
    const { deps, label, request, hasFailed } = work
    const history = await request(() => deps.openHistory(groupId))
    const id = await idWhenSent(history, messageId, work)
    const message = id && findMessage(history, id)
    if (!id || !message) return hasFailed() // somebody has removed it
    if (message.text === text) return
    const { senderId, references } = message
    const record = await request(() => deps.apiUpdateMessage({ messageId: id, senderId, text, references }))
    deps.editMessage(label, { history, id, fields: { text, ...changesIn(record) } })
    deps.persist(groupId)
  }),
)
