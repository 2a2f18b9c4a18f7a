import { type ActionOptions, createUseCase } from '@/core/framework'
import { latest, perKey, type Work } from '@/core/work'
import type { MessagesDeps } from '../messages-deps'
import { catchUp } from '../reading'

type Payload = { userId: string } & ActionOptions

/** Brings what came, changed or went while nobody looked. */
export const { action: reloadMessagesAction } = createUseCase(
  'messages.reload-messages',
  perKey(
    ({ userId }: Payload) => userId,
    latest,
  )(async ({ userId }: Payload, work: Work<MessagesDeps>) => {
    const { deps, label, request } = work
    deps.setOpenUser(label, { userId })
    const dialog = await request(() => deps.openDialog(userId))
    if (!dialog.reads.has('newest')) await catchUp(dialog, work)
  }),
)
