import { type ActionOptions, createUseCase } from '@/core/framework'
import { sideBySide, type Work } from '@/core/work'
import { type Change, isRemoval } from '../changes'
import { deliverChange, deliverRemoval } from '../delivery'
import type { MessagesDeps } from '../messages-deps'

/** Tells the server what the user had changed when the application ended. */
export const { action: deliverChangesAction } = createUseCase(
  'messages.deliver-changes',
  sideBySide(async (_: ActionOptions | void, work: Work<MessagesDeps>) => {
    const { deps, label, request } = work
    const deliver = async (change: Change) => {
      const dialog = await request(() => deps.openDialog(change.userId))
      await (isRemoval(change) ? deliverRemoval : deliverChange)(dialog, change, work)
    }
    const refuse = (error: unknown) => deps.onFailure(label, error)
    await Promise.all(deps.changes.takeLeft().map((change) => deliver(change).catch(refuse)))
  }),
)
