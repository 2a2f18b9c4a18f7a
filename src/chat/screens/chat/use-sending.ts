import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { MessageType } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { MessagesError } from '@/models/messages/messages-error'
import { STICKERS_TEXT } from '@/models/messages/reply-message'
import type { User } from '@/models/users/users-api'
import { useParams } from '@/navigation/use-params'
import { showAlert } from '@/platform/dialogs/alert'
import type { PickedMedia } from '@/platform/pictures/picked-media'
import { strings } from '@/resources/strings'
import type { Composition } from '../../components/composer/composition'
import { useTitleWhenLeft } from '../../components/composer/use-title-when-left'

interface Sending {
  user: Pick<User, 'id' | 'name'>
  composition: Composition
  /** Nothing leaves beyond the limit for strangers. It stays where it is. */
  mayWrite: boolean
  showNewest: () => void
}

/** Every way in which something reaches the other person. */
export const useSending = ({ user: { id: userId, name: username }, composition, mayWrite, showNewest }: Sending) => {
  const { screen } = useParams<'Chat'>()
  const { sendMessage, sendGif, sendMedia, editMessage } = context.messages.actions

  const titleWhenLeft = useTitleWhenLeft(() => username)

  /** `act` tells how the sending ends. One that failed has its mark in the chat, if that is still looked at. */
  const send = async (act: () => ReturnType<typeof outcomeOf>) => {
    if (!mayWrite) return
    const sending = act()
    showNewest()
    const title = (await sending) === 'failed' && titleWhenLeft()
    if (!title) return
    const isUpload = context.messages.selectors.error === MessagesError.UploadFailed
    context.messages.actions.resetError()
    showAlert(title, strings[isUpload ? 'chat-upload-media-error' : 'default-error-message'])
  }

  return {
    sendText: (content: string) => {
      const { editKey, replyKey } = composition.now
      if (editKey !== undefined) {
        editMessage({ userId, tag: editKey, content })
        return composition.finish()
      }
      send(() => {
        const answer = replyKey === undefined ? {} : { replyMessageTag: replyKey, username }
        const sending = outcomeOf(sendMessage, { userId, message: { type: MessageType.Text, content }, ...answer })
        composition.finish()
        return sending
      })
    },
    sendIcebreaker: (content: string) =>
      send(() => {
        Annals.trackEvent(AnnalsEvents.IcebreakerSend, { message: content })
        const message = { type: MessageType.Text, content, meta: { icebreaker: true } } as const
        return outcomeOf(sendMessage, { userId, message })
      }),
    sendSticker: (sticker: string) =>
      send(() => {
        Annals.trackEvent(AnnalsEvents.StickerSend, { stickerName: sticker })
        const message = { type: MessageType.Text, content: STICKERS_TEXT, meta: { sticker } } as const
        return outcomeOf(sendMessage, { userId, message })
      }),
    /** `content`: host and path. */
    sendGif: (content: string) => send(() => outcomeOf(sendGif, { userId, message: { content }, screen })),
    sendMedia: (content: PickedMedia) =>
      send(() => {
        const type = content.type?.startsWith('image') ? MessageType.Photo : MessageType.Video
        return outcomeOf(sendMedia, { userId, message: { type, content } })
      }),
  }
}
