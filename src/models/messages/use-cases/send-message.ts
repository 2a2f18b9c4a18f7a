import type { ChatMessageMeta } from '@/api/rest/records'
import { MessageType } from '@/core/enums'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { sideBySide, type Work } from '@/core/work'
import { sendNewMessage } from '../delivery'
import { schemas, texts } from '../message-kinds'
import type { MessagesDeps } from '../messages-deps'
import { createOutgoingMessage } from '../outgoing-message'
import { getReplyMessage } from '../reply-message'

interface ToPerson extends ActionOptions {
  userId: string
  /** The screen from which the chat was opened, for analytics. */
  screen?: string
}

interface Payload extends ToPerson {
  message: { type: MessageType.Text; content: string; meta?: ChatMessageMeta }
  /** For a reply: the other person's name, and the tag of the quoted message. */
  username?: string
  replyMessageTag?: string
}

export const { action: sendMessageAction } = createUseCase(
  'messages.send-message',
  sideBySide(async (payload: Payload, work: Work<MessagesDeps>) => {
    const { userId, message, username, replyMessageTag = '', screen } = payload
    const { deps, request } = work
    const dialog = await request(() => deps.openDialog(userId))
    const answered = dialog.messages.get(replyMessageTag)
    const replyMessage = getReplyMessage({ userId, username, myName: deps.getCurrentUserName(), message: answered })
    const meta = { ...message.meta, ...(replyMessage && { replyMessage }) }
    await sendNewMessage(
      dialog,
      createOutgoingMessage(deps.getCurrentUserId(), userId, { ...message, meta }),
      screen,
      work,
    )
  }),
)

/** Sends a GIF. `content` is the GIF's URL without "https://". */
export const { action: sendGifAction } = createUseCase(
  'messages.send-gif',
  sideBySide(
    async ({ userId, message, screen }: ToPerson & { message: { content: string } }, work: Work<MessagesDeps>) => {
      const { deps, request } = work
      const dialog = await request(() => deps.openDialog(userId))
      const written = {
        type: MessageType.Gif,
        content: texts[MessageType.Gif],
        meta: { reference: schemas[MessageType.Gif] + message.content },
      }
      await sendNewMessage(dialog, createOutgoingMessage(deps.getCurrentUserId(), userId, written), screen, work)
    },
  ),
)
