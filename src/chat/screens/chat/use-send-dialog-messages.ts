import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { MessageType } from '@/core/enums'
import { outcomeOf } from '@/core/framework'
import { STICKERS_TEXT } from '@/models/messages/reply-message'
import type { UserProfile } from '@/models/users/users-api'
import { useParams } from '@/navigation/use-params'
import type { PickedMedia } from '@/platform/pictures/picked-media'
import type { MessageComposition } from '../../components/composer/message-composition'
import type { useFailedMessageAlerts } from './use-failed-message-alerts'

interface Sending {
  user: Pick<UserProfile, 'id' | 'name'>
  composition: MessageComposition
  /** Whether the user can send new messages. False if the limit of messages to strangers is reached. */
  mayWrite: boolean
  showNewest: () => void
  follow: ReturnType<typeof useFailedMessageAlerts>
}

/** The functions that send messages in a one-to-one chat. */
export const useSendDialogMessages = ({ user, composition, mayWrite, showNewest, follow }: Sending) => {
  const { id: userId, name: username } = user
  const { screen } = useParams<'Chat'>()
  const { sendMessage, sendGif, sendMedia, editMessage } = context.messages.actions

  /** Sends a message by calling `act`, and scrolls to the newest message. Does nothing if `mayWrite` is false. */
  const send = (act: () => ReturnType<typeof outcomeOf>) => {
    if (!mayWrite) return
    follow(act())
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
    /** `content` is the GIF's URL without "https://". */
    sendGif: (content: string) => send(() => outcomeOf(sendGif, { userId, message: { content }, screen })),
    sendMedia: (content: PickedMedia) =>
      send(() => {
        const type = content.type?.startsWith('image') ? MessageType.Photo : MessageType.Video
        return outcomeOf(sendMedia, { userId, message: { type, content } })
      }),
  }
}
