import { from, of, timeout } from 'rxjs'
import { MessageType } from '@/core/enums'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { roundToDecimals } from '@/core/utilities/numbers'
import { sideBySide, type Work } from '@/core/work'
import { isRatio } from '@/models/chat/is-ratio'
import { localFileOf, type PickedMedia } from '@/platform/picked-media'
import { platformName } from '@/platform/platform-name'
import type { Thumbnail } from '@/platform/video-thumbnail'
import { send } from '../delivery'
import type { MessagesDeps } from '../messages-deps'
import { outgoingMessage } from '../outgoing-message'

interface Payload extends ActionOptions {
  userId: string
  message: { type: MessageType.Photo | MessageType.Video; content: PickedMedia }
  /** Where the chat was opened from. */
  screen?: string
}

/** A video goes on its way also without a still. */
const LONGEST_THUMBNAIL = 3000

/** Pickers on iPhones don't see how a video was held. */
const aspectRatioOf = ({ aspectRatio }: PickedMedia, thumbnail: Thumbnail | undefined) => {
  const seen = thumbnail && platformName() === 'ios' ? thumbnail.width / thumbnail.height : undefined
  if (isRatio(seen)) return roundToDecimals(seen, 3)
  return isRatio(aspectRatio) ? aspectRatio : undefined
}

export const { action: sendMediaAction } = createUseCase(
  'messages.send-media',
  sideBySide(async ({ userId, message: { type, content }, screen }: Payload, work: Work<MessagesDeps>) => {
    const { deps, request } = work
    if (!content.uri) return
    const dialog = await request(() => deps.openDialog(userId))
    const generateVideoPreview = () =>
      from(deps.generateThumbnail(content.uri)).pipe(timeout({ first: LONGEST_THUMBNAIL, with: () => of(undefined) }))
    const thumbnail =
      type === MessageType.Video ? await request(generateVideoPreview).catch(() => undefined) : undefined

    const { name, type: mimeType } = localFileOf(content, type)
    const aspectRatio = aspectRatioOf(content, thumbnail)
    const message = outgoingMessage(deps.getCurrentUserId(), userId, {
      type,
      content: '',
      placeholder: `Sent you a ${type}.`,
      meta: aspectRatio ? { media: { aspectRatio } } : {},
      _source: content.uri,
      _preview: thumbnail?.path,
      _file: { name, type: mimeType },
    })
    await send(dialog, message, screen, work)
  }),
)
