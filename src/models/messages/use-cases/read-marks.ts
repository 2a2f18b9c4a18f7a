import { type ActionOptions, createUseCase } from '@/core/framework'
import { inOrder, perKey, sideBySide, type Work } from '@/core/work'
import type { DialogHistory } from '../dialog-history'
import { type DialogMessage, isUnreadMessage } from '../dialog-message'
import type { MessagesDeps } from '../messages-deps'

type Payload = { userId: string } & ActionOptions

const mark = async (
  dialog: DialogHistory,
  { tag, id }: DialogMessage,
  { deps, label, request }: Work<MessagesDeps>,
) => {
  await request((me) => deps.apiPutMessage(me, dialog.userId, id, { read: true }))
  deps.markAsRead(label, { dialog, tag })
}

export const { action: markAsReadAction } = createUseCase(
  'messages.mark-as-read',
  sideBySide(async ({ userId, tag }: Payload & { tag: string }, work: Work<MessagesDeps>) => {
    const dialog = await work.request(() => work.deps.openDialog(userId))
    const message = dialog.messages.get(tag)
    if (!isUnreadMessage(message)) return
    await mark(dialog, message, work)
    work.deps.persist(userId)
  }),
)

/** Marks the loaded unread messages of a chat as read. If this fails for a message, the next call retries it. */
export const { action: readAllUnreadMessagesAction } = createUseCase(
  'messages.read-all-unread-messages',
  perKey(
    ({ userId }: Payload) => userId,
    inOrder,
  )(async ({ userId }: Payload, work: Work<MessagesDeps>) => {
    const { deps, label, request, hasFailed } = work
    const dialog = await request(() => deps.openDialog(userId))
    const { messages } = dialog
    const unread = [...messages.unread].flatMap((tag) => messages.get(tag) ?? [])
    for (const message of unread.sort((one, other) => other.timestamp - one.timestamp)) {
      try {
        await mark(dialog, message, work)
      } catch (error) {
        deps.onFailure(label, error)
        hasFailed()
      }
    }
    deps.persist(userId)
  }),
)
