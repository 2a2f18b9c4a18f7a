import { useState } from 'react'
import type { MessageComposition } from '@/chat/components/composer/message-composition'
import { useSendFailureAlert } from '@/chat/components/composer/use-send-failure-alert'
import { requirePhotoOrVideo } from '@/components/add-media/require-photo-or-video'
import { context } from '@/context'
import { Annals, AnnalsEvents } from '@/core/analytics'
import { outcomeOf } from '@/core/framework'
import { addHttpScheme } from '@/core/hosts'
import { useStream } from '@/hooks'
import { GroupChatsError } from '@/models/group-chats/group-chats-error'
import { RootRoutes } from '@/navigation/routes'
import type { PickedMedia } from '@/platform/pictures/picked-media'
import { strings } from '@/resources/strings'

const textsOfReasons: Partial<Record<GroupChatsError, keyof typeof strings>> = {
  [GroupChatsError.ExplicitContent]: 'chat-explicit-content-warning',
  [GroupChatsError.Muted]: 'chat-muted-warning',
  [GroupChatsError.UploadFailed]: 'chat-upload-media-error',
}
/** Errors that the chat shows above the message field. On other screens, an alert shows them. */
const linesInChat = new Set([GroupChatsError.ExplicitContent, GroupChatsError.Muted])

interface Sending {
  groupId: string
  composition: MessageComposition
  showNewest: () => void
}

/** The functions that send messages to a group. Users without a profile photo or video are asked to add one first. */
export const useSendGroupMessages = ({ groupId, composition, showNewest }: Sending) => {
  const [wasRefused, setWasRefused] = useState(false)
  const { sendMessage, sendGif, sendPhoto, sendVideo, editMessage } = context.groupChats.actions
  const alertFor = useSendFailureAlert(useStream(context.groupChats.selectors.groupDetails$(groupId))?.name)

  const send = (messageType: 'text' | 'gif' | 'media', act: () => void) =>
    requirePhotoOrVideo(act, () =>
      Annals.trackEvent(AnnalsEvents.SendMessageWithoutMediaPressed, { messageType, screen: RootRoutes.GroupChat }),
    )

  /**
   * If sending fails, shows the reason, and calls `giveBack` to restore the text. A text that the server refuses
   * because of its content isn't restored.
   */
  const follow = async (outcome: ReturnType<typeof outcomeOf>, giveBack?: () => void) => {
    const tell = alertFor()
    if ((await outcome) !== 'failed') return
    const reason = context.groupChats.selectors.error?.type ?? GroupChatsError.Unknown
    if (reason === GroupChatsError.ExplicitContent) setWasRefused(true)
    else giveBack?.()
    tell(strings[textsOfReasons[reason] ?? 'default-error-message'], { isSaidInChat: linesInChat.has(reason) })
  }

  const followNew: typeof follow = (outcome, giveBack) => {
    showNewest()
    return follow(outcome, giveBack)
  }

  const sendWritten = (text: string) => {
    const { editKey, replyKey } = composition.now
    if (editKey !== undefined) {
      const editing = outcomeOf(editMessage, { groupId, messageId: editKey, text })
      follow(editing, () => {
        // If the user has begun another edit, the failed one isn't opened again.
        if (composition.now.editKey === undefined) composition.edit(editKey, text)
      })
    } else {
      const meta = replyKey === undefined ? {} : { meta: { replyMessageId: replyKey } }
      const sentAt = Date.now()
      const sending = outcomeOf(sendMessage, { groupId, text, ...meta })
      composition.keepWhile(sending, text)
      followNew(sending, () => composition.giveBack({ text, replyKey, sentAt }))
    }
    composition.finish()
  }

  return {
    /** Whether the server has refused a message because of its content. */
    wasRefused,
    sendText: (text: string) => send('text', () => sendWritten(text)),
    sendIcebreaker: (text: string) =>
      send('text', () => {
        followNew(outcomeOf(sendMessage, { groupId, text, meta: { icebreaker: true } }))
        Annals.trackEvent(AnnalsEvents.IcebreakerSend, { message: text })
      }),
    sendSticker: (sticker: string) =>
      send('text', () => {
        followNew(outcomeOf(sendMessage, { groupId, text: strings['sent-a-sticker'], meta: { sticker } }))
        Annals.trackEvent(AnnalsEvents.StickerSend, { stickerName: sticker })
      }),
    /** `place` is the GIF's URL without "https://". */
    sendGif: (place: string, text: string) =>
      send('gif', () => {
        const references = [{ mimeType: 'image/gif', reference: addHttpScheme(place) }]
        followNew(outcomeOf(sendGif, { groupId, text, references }))
      }),
    sendMedia: (media: PickedMedia) =>
      send('media', () =>
        followNew(outcomeOf(media.type?.startsWith('image') ? sendPhoto : sendVideo, { groupId, media })),
      ),
  }
}
