import type { MessageReactionType } from '@/core/enums'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { sideBySide, type Work } from '@/core/work'
import { sendMessageChange } from '../delivery'
import { isMessageOnServer } from '../dialog-message'
import type { MessagesDeps } from '../messages-deps'
import { toPendingMessageChange } from '../pending-message-changes'

interface Payload extends ActionOptions {
  userId: string
  tag: string
  /** All reactions of the user to this message. If the list is empty, the user's reactions are removed. */
  reactionTypes: MessageReactionType[]
}

export const { action: addMessageReactionAction } = createUseCase(
  'messages.add-message-reaction',
  sideBySide(async ({ userId, tag, reactionTypes }: Payload, work: Work<MessagesDeps>) => {
    const { deps, label, request } = work
    const dialog = await request(() => deps.openDialog(userId))
    const message = dialog.messages.get(tag)
    if (!message || !isMessageOnServer(message)) return
    const { reactions = [] } = message
    const ownerUserId = Number(deps.getCurrentUserId())
    const ofOthers = reactions.filter((reaction) => reaction.ownerUserId !== ownerUserId)
    const own = reactionTypes.map((reactionType) => ({ reactionType, ownerUserId }))
    deps.setReactions(label, { dialog, tag, reactions: [...ofOthers, ...own] })
    await sendMessageChange(dialog, toPendingMessageChange(userId, message, { reactionTypes }), work)
    deps.persist(userId)
  }),
)
