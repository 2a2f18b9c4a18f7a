import { sendFile } from '@/api/rest/send-file'
import { type ActionOptions, createUseCase } from '@/core/framework'
import { sideBySide, type Work } from '@/core/work'
import { createMediaPreview } from '@/models/chat/media-preview'
import { randomUUID } from '@/platform/device/random-uuid'
import { type PickedMedia, toLocalFile } from '@/platform/pictures/picked-media'
import { sendNewMessage } from '../delivery'
import type { GroupChatsDeps } from '../group-chats-deps'
import { GroupChatsError, GroupChatsFailure } from '../group-chats-error'
import { createOutgoingMessage } from '../outgoing-message'

interface Payload extends ActionOptions {
  groupId: string
  media: PickedMedia
}

const texts = { photo: 'Sent a Photo', video: 'Sent a Video' }

/** Sends a photo or video. During the upload, the chat shows the file on this phone. */
const sendMedium =
  (kind: 'photo' | 'video') =>
  async ({ groupId, media }: Payload, work: Work<GroupChatsDeps>) => {
    const { deps, label, request } = work
    if (!media.uri) return
    const key = randomUUID()
    const file = toLocalFile(media, kind)
    const { generateThumbnail } = deps
    await sendNewMessage(
      {
        groupId,
        write: async () => {
          const { aspectRatio, preview } = await createMediaPreview(media, kind, { generateThumbnail, request })
          const shown = {
            mimeType: file.type,
            reference: '',
            _source: media.uri,
            ...(preview && { _preview: preview }),
          }
          const meta = { localMessageId: key, ...(aspectRatio && { aspectRatio }) }
          return createOutgoingMessage(deps, { groupId, text: texts[kind], references: [shown], meta }, key)
        },
        prepare: async ({ references: [reference] }, history) => {
          const address = await request(() =>
            sendFile(
              file,
              (form) => deps.apiPostMedia(deps.getState().jwt, groupId, form),
              (progress) => deps.updateProgress(label, { history, key, progress }),
            ),
          ).catch((error) => {
            throw new GroupChatsFailure(GroupChatsError.UploadFailed, error)
          })
          return { references: [{ mimeType: '', ...reference, reference: address }] }
        },
      },
      work,
    )
  }

export const { action: sendPhotoAction } = createUseCase('group-chats.send-photo', sideBySide(sendMedium('photo')))
export const { action: sendVideoAction } = createUseCase('group-chats.send-video', sideBySide(sendMedium('video')))
