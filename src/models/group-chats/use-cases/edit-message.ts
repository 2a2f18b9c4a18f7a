import { map } from 'rxjs'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { makeSure } from '@/core/make-sure'
import { inOrder, perKey, type Work } from '@/core/work'
import { idWhenSent } from '../delivery'
import type { GroupChatsDeps } from '../group-chats-deps'
import { isClearFailure } from '../group-chats-error'
import { findMessage } from '../group-history'
import { changesIn, keyOf } from '../group-message'
import { readMessage } from '../reading'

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
    const record = await makeSure(work, {
      write: () => deps.apiUpdateMessage({ messageId: id, senderId, text, references }),
      look: () => readMessage(message, deps).pipe(map((found) => found?.text === text && found)),
      heard$: history.messages.message$(keyOf(message)).pipe(map((held) => held?.text === text && { text })),
      isClear: isClearFailure,
    })
    deps.editMessage(label, { history, id, fields: { text, ...changesIn(record || {}) } })
    deps.persist(groupId)
  }),
)
