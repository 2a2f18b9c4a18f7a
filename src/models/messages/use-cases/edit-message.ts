import { first } from 'rxjs'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { sideBySide, type Work } from '@/core/work'
import { sendMessageChange } from '../delivery'
import { isBeingSent } from '../dialog-message'
import type { MessagesDeps } from '../messages-deps'
import { toPendingMessageChange } from '../pending-message-changes'

interface Payload extends ActionOptions {
  userId: string
  tag: string
  /** The new text of the message. */
  content: string
}

export const { action: editMessageAction } = createUseCase(
  'messages.edit-message',
  sideBySide(async ({ userId, tag, content }: Payload, work: Work<MessagesDeps>) => {
    const { deps, label, request } = work
    const dialog = await request(() => deps.openDialog(userId))
    const message = dialog.messages.get(tag)
    if (!message || message.content === content) return
    const meta = { ...message.meta, edited: true }
    const edit = () => deps.editMessage(label, { dialog, message: dialog.messages.get(tag) ?? message, content })
    edit()

    if (isBeingSent(message)) {
      const arrived$ = dialog.messages.message$(tag).pipe(first((held) => !held || !isBeingSent(held)))
      await request(() => arrived$)
      edit() // applies the edit again, because the server's copy may have the old text
    }
    const sent = dialog.messages.get(tag)
    if (!sent || sent._isUnsent) return // if sending has failed, the new text is sent when the user tries again
    await sendMessageChange(dialog, toPendingMessageChange(userId, sent, { text: content, meta }), work)
    deps.persist(userId)
  }),
)
