import { type ActionOptions, createUseCase } from '@/core/framework'
import { latest, perKey, type Work } from '@/core/work'
import { fetchMissedMessages } from '../fetching'
import type { MessagesDeps } from '../messages-deps'

type Payload = { userId: string } & ActionOptions

/** Fetches the newest messages of a chat, even if the chat isn't open. */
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
