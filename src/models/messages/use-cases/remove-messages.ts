import { type ActionOptions, createUseCase } from '@/core/framework'
import { sideBySide, type Work } from '@/core/work'
import type { MessagesDeps } from '../messages-deps'

/** The chat itself was deleted, on the back end, too. */
export const { action: removeMessagesAction } = createUseCase(
  'messages.remove-messages',
  sideBySide(({ userId }: { userId: string } & ActionOptions, { deps, label }: Work<MessagesDeps>) =>
    deps.removeMessages(label, { userId }),
  ),
)
