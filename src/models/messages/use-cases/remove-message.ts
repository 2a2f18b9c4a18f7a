import { first, map } from 'rxjs'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { sideBySide, type Work } from '@/core/work'
import { sendMessageRemoval } from '../delivery'
import type { DialogHistory } from '../dialog-history'
import { type DialogMessage, isBeingSent, isMessageOnServer } from '../dialog-message'
import type { MessagesDeps } from '../messages-deps'
import { toPendingMessageChange } from '../pending-message-changes'

interface Payload extends ActionOptions {
  userId: string
  tag: string
  /** Whether to remove the message only for the user, not for the other person. */
  removeForMe?: boolean
  /** Whether the user deletes a message that couldn't be sent. */
  localRemove?: boolean
}

/** Returns the message's id on the server. If the message is being sent, waits until the server has assigned the id. */
const idOf = ({ removedCopy$ }: DialogHistory, message: DialogMessage, { request }: Work<MessagesDeps>) =>
  isBeingSent(message)
    ? request(() =>
        removedCopy$.pipe(
          first(({ tag }) => tag === message.tag),
          map(({ id }) => id),
        ),
      )
    : message.id

export const { action: removeMessageAction } = createUseCase(
  'messages.remove-message',
  sideBySide(async ({ userId, tag, removeForMe, localRemove }: Payload, work: Work<MessagesDeps>) => {
    const { deps, label, request } = work
    const dialog = await request(() => deps.openDialog(userId))
    const message = dialog.messages.get(tag)
    if (!message) return
    if (localRemove) {
      Annals.trackEvent(AnnalsEvents.SendMessageErrorDelete, {
        userId: deps.getCurrentUserId(),
        attendeeId: userId,
        contentType: message.type,
        chatType: 'personal',
      })
    }
    // Whether the server may have the message, so that the server has to delete it, too.
    const isElsewhere = isMessageOnServer(message) || isBeingSent(message)
    if (isElsewhere) dialog.removed.add(tag)
    deps.removeMessage(label, { dialog, message })
    deps.persist(userId)
    if (!isElsewhere) return

    const id = await idOf(dialog, message, work)
    const what = removeForMe ? ({ sent: false } as const) : ({ isRemovedForBoth: true } as const)
    await sendMessageRemoval(dialog, toPendingMessageChange(userId, { ...message, id }, what), work)
  }),
)
