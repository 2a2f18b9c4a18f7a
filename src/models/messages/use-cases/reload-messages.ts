import { type ActionOptions, createUseCase } from '@/core/framework'
import { hasTimePassed } from '@/core/utilities/has-time-passed'
import { latest, perKey, type Work } from '@/core/work'
import { fetchMissedMessages } from '../fetching'
import type { MessagesDeps } from '../messages-deps'

/** After that, an opening no longer counts as one that will bring everything. */
const LONGEST_OPENING = 5000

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
    const openingSince = dialog.reads.get('newest')
    if (openingSince !== undefined && !hasTimePassed(openingSince, LONGEST_OPENING)) return
    await fetchMissedMessages(dialog, work)
    deps.setIsLoading(label, { dialog, part: 'newest', isLoading: false }) // the opening itself may hang
  }),
)
