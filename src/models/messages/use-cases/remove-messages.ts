import { type ActionOptions, createUseCase } from '@/core/framework'
import { sideBySide, type Work } from '@/core/work'
import type { MessagesDeps } from '../messages-deps'

/** Removes the messages of a chat from the phone. */
export const { action: removeMessagesAction } = createUseCase(
  'messages.remove-messages',
  sideBySide(({ userId }: { userId: string } & ActionOptions, { deps, label }: Work<MessagesDeps>) =>
    deps.removeMessages(label, { userId }),
  ),
)
