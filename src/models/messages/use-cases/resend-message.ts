import { Annals, AnnalsEvents } from '@/core/analytics'
import { ApiMessageDeliveryStatus } from '@/core/enums'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { getServerDate } from '@/core/server-time'
import { sideBySide, type Work } from '@/core/work'
import { deliverMessage } from '../delivery'
import type { DialogMessage } from '../dialog-message'
import type { MessagesDeps } from '../messages-deps'
import { sendingErrorOf } from '../messages-error'

type Payload = { userId: string; message: Pick<DialogMessage, 'tag'> } & ActionOptions

/** Sends a failed message again. The tag stays the same, so that the server doesn't store the message twice. */
export const { action: resendMessageAction } = createUseCase(
  'messages.resend-message',
  sideBySide(async ({ userId, message: { tag } }: Payload, work: Work<MessagesDeps>) => {
    const { deps, label, request } = work
    const dialog = await request(() => deps.openDialog(userId))
    const message = dialog.messages.get(tag)
    if (!message || !sendingErrorOf(message)) return
    const again = {
      status: ApiMessageDeliveryStatus.Unknown,
      timestamp: getServerDate(),
      _isUnsent: true,
      _isTaken: undefined,
    }
    deps.addMessages(label, { dialog, messages: [{ ...message, ...again }] })
    Annals.trackEvent(AnnalsEvents.SendMessageErrorResend, {
      userId: deps.getCurrentUserId(),
      attendeeId: userId,
      contentType: message.type,
      chatType: 'personal',
    })
    await deliverMessage(dialog, tag, work)
  }),
)
