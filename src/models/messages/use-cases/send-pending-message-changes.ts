import { type ActionOptions, createUseCase } from '@/core/framework'
import { sideBySide, type Work } from '@/core/work'
import { sendMessageChange, sendMessageRemoval } from '../delivery'
import type { MessagesDeps } from '../messages-deps'
import { isMessageRemoval, type PendingMessageChange } from '../pending-message-changes'

/** Sends the edits, removals and reactions that weren't delivered before the application was closed. */
export const { action: sendPendingMessageChangesAction } = createUseCase(
  'messages.deliver-changes',
  sideBySide(async (_: ActionOptions | void, work: Work<MessagesDeps>) => {
    const { deps, label, request } = work
    const deliver = async (change: PendingMessageChange) => {
      const dialog = await request(() => deps.openDialog(change.userId))
      await (isMessageRemoval(change) ? sendMessageRemoval : sendMessageChange)(dialog, change, work)
    }
    const refuse = (error: unknown) => deps.onFailure(label, error)
    await Promise.all(deps.changes.takeLeft().map((change) => deliver(change).catch(refuse)))
  }),
)
