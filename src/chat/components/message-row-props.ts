import type { UploadProgress } from '@/api/rest/send-file'
import type { MessageReactionType } from '@/core/enums'
import type { RouteParams } from '@/navigation/route-params'

/**
 * One message with its gestures and its menu, as any chat draws it. The list puts it to the left, to the right or into
 * the middle, and the day and the time beside it.
 */
export interface MessageRowProps {
  message: ShownMessage
  /** The next message is somebody else's, or there is none yet. In a group the sender's face stands here. */
  isLastOfRun: boolean
  actions: MessageActions
}

/** What a message can ask of its chat: one record for all rows, the same for the chat's whole life. */
export interface MessageActions {
  reply: (key: string) => void
  edit: (key: string) => void
  /** Of one that failed. Missing where such a message goes back into the field, as in groups. */
  resend?: (key: string) => void
  /** For everyone unless told. One that failed is gone either way. */
  remove: (key: string, options?: { isForMe: boolean }) => void
  /** Sets the user's reaction, or takes it back. Missing where there are none, as in groups. */
  react?: (key: string, reaction: MessageReactionType | undefined) => void
  /** Where a long press on somebody else's message reports it. */
  report?: (key: string) => void
  openSender?: (key: string) => void
  /** Something covers the chat until the returned function is called. */
  holdStill: () => () => void
}

/** What a chat shows of a message, whichever server it lies on. It is the same record until something of it changes. */
export interface ShownMessage {
  /** The chat's own, the same for the message's whole life. */
  key: string
  isOwn: boolean
  /** In milliseconds. */
  timestamp: number
  body: MessageBody
  delivery: 'sending' | 'sent' | 'failed'
  /** Of a photo or video on its way. */
  uploadProgress?: UploadProgress
  isEdited: boolean
  /** What it answers. */
  quote?: Quote
  /** Of the page that its text links to. */
  linkPreview?: LinkPreview
  reaction?: MessageReactionType
  /** Of somebody in a group. */
  sender?: { name: string; picture?: string }
  /** The two colours of the ground that a group's texts lie on, as "#rrggbb". */
  ground?: readonly [string, string]
}

/** Addresses may be a stranger's: `sourceOfAddress` gives credentials to our own hosts only. */
export type MessageBody =
  | { kind: 'text'; text: string }
  /** Everybody is to answer it. */
  | { kind: 'icebreaker'; text: string }
  /** The service has written it to the user alone. The chat draws it by itself. */
  | { kind: 'card'; text: string }
  | { kind: 'support'; text: string; video?: RouteParams['CustomerSupportVideoModal']; action?: SupportAction }
  /** "pack/file" */
  | { kind: 'sticker'; sticker: string }
  | { kind: 'gif'; address: string }
  | { kind: 'photo'; picture: MessagePicture; viewer: RouteParams['PhotoMessageModal'] }
  | { kind: 'video'; picture: MessagePicture; viewer: RouteParams['VideoMessageModal'] }

interface SupportAction {
  text: string
  uri: string
}

/** A photo, or the still of a video. */
export interface MessagePicture {
  /** Width divided by height; has to be measured where it's missing. */
  aspectRatio?: number
  /** Small, and there first. */
  preview: string
  /** For a place of this size. */
  addressAt: (width: number, height: number) => string
}

/** What a page says of itself. */
export interface LinkPreview {
  link: string
  title?: string
  description?: string
  /** An address, and its width divided by its height. */
  image?: string
  aspectRatio?: number
}

export interface Quote {
  /** Missing when the message is gone and only that is said. */
  author?: string
  /** The text, or what stands for a picture. */
  line: string
  /** The address of a picture, or "pack/file" of a sticker. */
  picture?: string
  sticker?: string
}
