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

/** What a message quotes of another one. */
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
  /** Width divided by height. */
  media?: { aspectRatio: number }
  /** "pack/file" */
  sticker?: string
  icebreaker?: boolean
  /** A button, in messages of the support. */
  action?: { text: string; uri: string }
  'wink-template'?: string
}

export interface ChatMessage {
  id: string
  /** The sending client's own key. */
  tag: string
  sender: string
  recipient: string
  read: boolean
  status: ApiMessageDeliveryStatus
  /** Milliseconds in answers, seconds in real-time events. */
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

/** An edit, or the removal for oneself. */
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

/** The file names of each pack. */
export type StickerPacks = Record<string, string[]>
