import { type ActionOptions, createUseCase } from '@/core/framework'
import { hasTimePassed } from '@/core/utilities/has-time-passed'
import { latest, perKey, type Work } from '@/core/work'
import { fetchMissedMessages } from '../fetching'
import type { MessagesDeps } from '../messages-deps'

/** In ms. If an earlier fetch has been running for longer than this, the chat is fetched again. */
const LONGEST_OPENING = 5000

type Payload = { userId: string } & ActionOptions

/** Fetches the newest messages of a chat after an outage, or when the user returns to the chat. */
export const { action: reloadMessagesAction } = createUseCase(
  'messages.reload-messages',
  perKey(
    ({ userId }: Payload) => userId,
    latest,
  )(async ({ userId }: Payload, work: Work<MessagesDeps>) => {
    const { deps, label, request } = work
    deps.setOpenUser(label, { userId })
    const dialog = await request(() => deps.openDialog(userId))
    const openingSince = dialog.reads.get('newest')
    if (openingSince !== undefined && !hasTimePassed(openingSince, LONGEST_OPENING)) return
    await fetchMissedMessages(dialog, work)
    // Resets the loading state, because the earlier fetch may never end.
    deps.setIsLoading(label, { dialog, part: 'newest', isLoading: false })
  }),
)
