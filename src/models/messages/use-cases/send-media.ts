import type { MessageType } from '@/core/enums'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { sideBySide, type Work } from '@/core/work'
import { createMediaPreview } from '@/models/chat/media-preview'
import { type PickedMedia, toLocalFile } from '@/platform/pictures/picked-media'
import { sendNewMessage } from '../delivery'
import type { MessagesDeps } from '../messages-deps'
import { createOutgoingMessage } from '../outgoing-message'

interface Payload extends ActionOptions {
  userId: string
  message: { type: MessageType.Photo | MessageType.Video; content: PickedMedia }
  /** The screen from which the chat was opened, for analytics. */
  screen?: string
}

export const { action: sendMediaAction } = createUseCase(
  'messages.send-media',
  sideBySide(async ({ userId, message: { type, content }, screen }: Payload, work: Work<MessagesDeps>) => {
    const { deps, request } = work
    if (!content.uri) return
    const dialog = await request(() => deps.openDialog(userId))
    const { generateThumbnail } = deps
    const { name, type: mimeType } = toLocalFile(content, type)
    const { aspectRatio, preview } = await createMediaPreview(content, type, { generateThumbnail, request })
    const message = createOutgoingMessage(deps.getCurrentUserId(), userId, {
      type,
      content: '',
      placeholder: `Sent you a ${type}.`,
      meta: aspectRatio ? { media: { aspectRatio } } : {},
      _source: content.uri,
      _preview: preview,
      _file: { name, type: mimeType },
    })
    await sendNewMessage(dialog, message, screen, work)
  }),
)
