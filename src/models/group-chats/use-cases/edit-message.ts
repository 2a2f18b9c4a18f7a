import { map } from 'rxjs'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { makeSure } from '@/core/make-sure'
import { inOrder, perKey, type Work } from '@/core/work'
import { waitForServerId } from '../delivery'
import { fetchMessage } from '../fetching'
import type { GroupChatsDeps } from '../group-chats-deps'
import { isGroupChatsFailure } from '../group-chats-error'
import { findMessage } from '../group-history'
import { messageKeyOf, parseMessageEdit } from '../group-message'

interface EditPayload extends ActionOptions {
  groupId: string
  messageId: string
  text: string
}

/** Edits a message. The chat shows the new text as soon as the server has accepted the edit. */
export const { action: editMessageAction } = createUseCase(
  'group-chats.edit-message-action',
  perKey(
    ({ messageId }: EditPayload) => messageId,
    inOrder,
  )(async ({ groupId, messageId, text }: EditPayload, work: Work<GroupChatsDeps>) => {
    const { deps, label, request, hasFailed } = work
    const history = await request(() => deps.openHistory(groupId))
    const id = await waitForServerId(history, messageId, work)
    const message = id && findMessage(history, id)
    if (!id || !message) return hasFailed() // the message was removed, or couldn't be sent
    if (message.text === text) return
    const { senderId, references } = message
    const record = await makeSure(work, {
      write: () => deps.apiUpdateMessage({ messageId: id, senderId, text, references }),
      check: () => fetchMessage(message, deps).pipe(map((found) => found?.text === text && found)),
      confirmed$: history.messages.message$(messageKeyOf(message)).pipe(map((held) => held?.text === text && { text })),
      isClear: isGroupChatsFailure,
    })
    deps.editMessage(label, { history, id, fields: { text, ...parseMessageEdit(record || {}) } })
    deps.persist(groupId)
  }),
)
