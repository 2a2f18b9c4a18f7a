import { createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import type { MessagesDeps } from '../messages-deps'

/** Removes all chats from memory and storage. */
export const { action: resetAction } = createUseCase(
  'messages.reset',
  latest((_: void, { deps, label }: Work<MessagesDeps>) => deps.reset(label)),
)
