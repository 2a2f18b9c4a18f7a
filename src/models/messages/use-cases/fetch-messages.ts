import { type ActionOptions, createUseCase } from '@/core/framework'
import { latest, perKey, type Work } from '@/core/work'
import { fetchOlderMessages, fetchOpenedChat } from '../fetching'
import type { MessagesDeps } from '../messages-deps'

interface Payload extends ActionOptions {
  userId: string
  /**
   * To fetch older messages, set this to the number of loaded messages. By default, the newest messages are fetched.
   */
  omit?: number
}

const partOf = ({ omit }: Payload) => (omit ? 'older' : 'newest')

/** Fetches the newest messages when the user opens a chat, and older messages when the user scrolls up. */
export const { action: fetchMessagesAction } = createUseCase(
  'messages.fetch-messages',
  perKey(
    (payload: Payload) => `${payload.userId} ${partOf(payload)}`,
    latest,
  )(async (payload: Payload, work: Work<MessagesDeps>) => {
    const { deps, label, request, hasFailed } = work
    const part = partOf(payload)
    deps.setOpenUser(label, payload)
    const dialog = await request(() => deps.openDialog(payload.userId))
    deps.setIsLoading(label, { dialog, part, isLoading: true })
    try {
      await (part === 'older' ? fetchOlderMessages : fetchOpenedChat)(dialog, work)
    } catch {
      hasFailed()
    }
    deps.setIsLoading(label, { dialog, part, isLoading: false })
  }),
)
