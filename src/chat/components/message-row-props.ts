import type { UploadProgress } from '@/api/rest/send-file'
import type { MessageReactionType } from '@/core/enums'
import type { RouteParams } from '@/navigation/route-params'

/** The props of a message in a chat, with its gestures and menu. */
export interface MessageRowProps {
  message: ShownMessage
  /** False if a group's next message has the same sender. The sender's photo is then hidden. */
  isLastOfRun: boolean
  actions: MessageActions
}

/** What the user can do with messages. This object stays the same while the chat is open. */
export interface MessageActions {
  reply: (key: string) => void
  edit: (key: string) => void
  /** Sends a failed message again. Undefined in groups, because they don't keep failed messages. */
  resend?: (key: string) => void
  /** Removes a message for everyone, or with `isForMe` for the user only. */
  remove: (key: string, options?: { isForMe: boolean }) => void
  /** Sets the user's reaction, or removes it. Undefined in groups, which have no reactions. */
  react?: (key: string, reaction: MessageReactionType | undefined) => void
  /** Reports another person's message. Only defined in groups, where a long press calls it. */
  report?: (key: string) => void
  openSender?: (key: string) => void
  /**
   * Call this when something covers the chat. On phones, this closes the keyboard. Call the returned function when the
   * chat is visible again.
   */
  closeKeyboard: () => () => void
}

/** A message in the form that all chats render. */
export interface ShownMessage {
  /** Identifies the message, even before the server has given it an id. */
  key: string
  isOwn: boolean
  /** When the message was sent, in ms. */
  timestamp: number
  body: MessageBody
  delivery: 'sending' | 'sent' | 'failed'
  /** The progress of an upload. Undefined if nothing is being uploaded. */
  uploadProgress?: UploadProgress
  isEdited: boolean
  /** The message that this one replies to. */
  quote?: Quote
  /** The preview of the page that the text links to. */
  linkPreview?: LinkPreview
  reaction?: MessageReactionType
  /** The person who has sent this message. Only set for other people's messages in groups. */
  sender?: { name: string; picture?: string }
  /** The two colours of the gradient behind texts in groups, as "#rrggbb". */
  ground?: readonly [string, string]
}

/**
 * The content of a message. Its URLs may come from strangers, so load them with `getMediaSource`. This function adds
 * credentials for our own hosts only.
 */
export type MessageBody =
  | { kind: 'text'; text: string }
  /** An icebreaker: a question to start a conversation. Shown in the middle of the chat. */
  | { kind: 'icebreaker'; text: string }
  /** A card that only this user sees. Only used in groups. */
  | { kind: 'card'; text: string }
  | { kind: 'support'; text: string; video?: RouteParams['CustomerSupportVideoModal']; action?: SupportAction }
  /** `sticker` is the pack and the file, such as "pride/flag.png". */
  | { kind: 'sticker'; sticker: string }
  | { kind: 'gif'; address: string }
  | { kind: 'photo'; picture: MessagePicture; viewer: RouteParams['PhotoMessageModal'] }
  | { kind: 'video'; picture: MessagePicture; viewer: RouteParams['VideoMessageModal'] }

interface SupportAction {
  text: string
  uri: string
}

/** A photo, or the still image of a video. */
export interface MessagePicture {
  /** Width divided by height. If undefined, the loaded preview is measured. */
  aspectRatio?: number
  /** The URL of the version that is shown first, usually a small or local one. Empty if there is none. */
  preview: string
  /**
   * Returns the URL of the picture, if possible in this size. `width` and `height` are in device pixels. The URL can be
   * empty, for example if the picture only loads after a tap.
   */
  addressAt: (width: number, height: number) => string
}

/** The title, description and image that a web page provides for previews. */
export interface LinkPreview {
  link: string
  title?: string
  description?: string
  image?: string
  /** The image's width divided by its height. */
  aspectRatio?: number
}

export interface Quote {
  /** The name of the message's author. Can be undefined, for example if the message was deleted. */
  author?: string
  /** The message's text, or a word such as "Photo" for a message without text. */
  line: string
  /** The URL of the message's picture. */
  picture?: string
  /** The message's sticker, as "pack/file". */
  sticker?: string
}
