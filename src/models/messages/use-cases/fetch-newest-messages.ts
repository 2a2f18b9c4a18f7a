import { type ActionOptions, createUseCase } from '@/core/framework'
import { latest, perKey, type Work } from '@/core/work'
import { fetchMissedMessages } from '../fetching'
import type { MessagesDeps } from '../messages-deps'

type Payload = { userId: string } & ActionOptions

/** Brings a chat up to date that nobody has to look at. */
export const { action: fetchNewestMessagesAction } = createUseCase(
  'messages.catch-up',
  perKey(
    ({ userId }: Payload) => userId,
    latest,
  )(async ({ userId }: Payload, work: Work<MessagesDeps>) => {
    const dialog = await work.request(() => work.deps.openDialog(userId))
    await fetchMissedMessages(dialog, work)
  }),
)
