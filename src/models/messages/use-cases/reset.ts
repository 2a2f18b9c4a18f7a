import { createUseCase } from '@/core/framework'
import { latest, type Work } from '@/core/work'
import type { MessagesDeps } from '../messages-deps'

/** Forgets all chats, and what is stored of them. */
export const { action: resetAction } = createUseCase(
  'messages.reset',
  latest((_: void, { deps, label }: Work<MessagesDeps>) => deps.reset(label)),
)
