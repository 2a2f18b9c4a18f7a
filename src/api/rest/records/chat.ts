import type { ApiMessageDeliveryStatus, MessageReactionType } from '@/core/enums'
import {
  listOf,
  optional,
  parseNonEmptyString,
  parseNumber,
  parseString,
  recordOf,
  responseParser,
  withDefault,
} from '@/core/utilities/parsing'

/** The message that a reply quotes. */
export interface QuotedMessage {
  id: string
  userName: string
  text?: string
  reference?: string
}

export interface ChatMessageMeta {
  reference?: string
  edited?: boolean
  replyMessage?: QuotedMessage
  /** `aspectRatio` is the width of the photo or video divided by its height. */
  media?: { aspectRatio: number }
  /** The name of the sticker: "pack/file". */
  sticker?: string
  icebreaker?: boolean
  /** A button in a message from the support team. */
  action?: { text: string; uri: string }
  'wink-template'?: string
}

export interface ChatMessage {
  id: string
  /** The message's id on the phone that sent it. */
  tag: string
  sender: string
  recipient: string
  read: boolean
  status: ApiMessageDeliveryStatus
  /** When the message was sent. In ms in REST responses, but in seconds in server events. */
  timestamp: number
  text: string
  meta: ChatMessageMeta
  reactions?: MessageReaction[]
}

export interface MessageReaction {
  reactionType: MessageReactionType
  ownerUserId: number
}

export interface NewChatMessage {
  tag: string
  instant: 1
  text: string
  reference?: string
  meta?: ChatMessageMeta
}

/** A change of a message. `sent: false` removes the message for this user only. */
export type MessageChange = { text: string; meta: ChatMessageMeta } | { sent: false }

export interface GifPage {
  data: { id: string; title: string; images: Record<'fixed_height_small' | 'downsized', { url: string } | undefined> }[]
  pagination: { total_count: number }
}

const gif = optional(recordOf({ url: parseString }))

export const parseGifPage = responseParser<GifPage>({
  data: listOf(
    recordOf({
      id: parseNonEmptyString,
      title: withDefault('', parseString),
      images: recordOf({ fixed_height_small: gif, downsized: gif }),
    }),
  ),
  pagination: withDefault({ total_count: 0 }, recordOf({ total_count: parseNumber })),
})

/** The file names of the stickers in each pack. */
export type StickerPacks = Record<string, string[]>
