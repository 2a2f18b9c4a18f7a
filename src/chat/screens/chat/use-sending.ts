import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { MessageType } from '@/core/enums'
import { STICKERS_TEXT } from '@/models/messages/reply-message'
import type { User } from '@/models/users/users-api'
import { useParams } from '@/navigation/use-params'
import type { PickedMedia } from '@/platform/pictures/picked-media'
import type { Composition } from '../../components/composer/composition'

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

  const send = (act: () => void) => {
    if (!mayWrite) return
    act()
    showNewest()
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
        sendMessage({ userId, message: { type: MessageType.Text, content }, ...answer })
        composition.finish()
      })
    },
    sendIcebreaker: (content: string) =>
      send(() => {
        sendMessage({ userId, message: { type: MessageType.Text, content, meta: { icebreaker: true } } })
        Annals.trackEvent(AnnalsEvents.IcebreakerSend, { message: content })
      }),
    sendSticker: (sticker: string) =>
      send(() => {
        sendMessage({ userId, message: { type: MessageType.Text, content: STICKERS_TEXT, meta: { sticker } } })
        Annals.trackEvent(AnnalsEvents.StickerSend, { stickerName: sticker })
      }),
    /** `content`: host and path. */
    sendGif: (content: string) => send(() => sendGif({ userId, message: { content }, screen })),
    sendMedia: (content: PickedMedia) =>
      send(() => {
        const type = content.type?.startsWith('image') ? MessageType.Photo : MessageType.Video
        sendMedia({ userId, message: { type, content } })
      }),
  }
}
