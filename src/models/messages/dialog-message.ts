import type { ChatMessage, ChatMessageMeta, MessageReaction } from '@/api/rest/records'
import type { UploadProgress } from '@/api/rest/send-file'
import { ApiMessageDeliveryStatus, MessageType } from '@/core/enums'
import { isRecord } from '@/core/utilities/is-record'
import { isAspectRatio } from '@/models/chat/is-aspect-ratio'
import type { LocalFile } from '@/platform/network/local-file'
import { parseMediaReference } from './message-kinds'

/** A message of a one-to-one chat. The server doesn't know the fields that begin with "_". */
export interface DialogMessage {
  /** The message's id on the server. A new message has a temporary id from this phone. */
  id: string
  /** Identifies the message, and never changes. Usually, the sender's phone has created the tag. */
  tag: string
  type: MessageType
  sender: string
  recipient: string
  status: ApiMessageDeliveryStatus
  /** In ms. If the message came with a server event, this is a full second. */
  timestamp: number
  meta: ChatMessageMeta
  outgoing: boolean
  /** The text in quotes of this message. Not used for quotes that show a picture. */
  placeholder: string
  read: boolean
  /** The text of the message, or the name of its file on the server. */
  content: string
  reason?: string
  reactions?: MessageReaction[]

  /** The paths of the file and of its preview image on this phone. */
  _source?: string
  _preview?: string
  /** The file's name and MIME type for the upload. Undefined after the upload. */
  _file?: Pick<LocalFile, 'name' | 'type'>
  _uploadProgress?: UploadProgress
  /** True until this phone has the server's copy of the message. */
  _isUnsent?: boolean
  /** Whether the server has accepted the message, but hasn't sent its own copy to this phone yet. */
  _isTaken?: boolean
}

const isTextOrMissing = (value: unknown) => typeof (value ?? '') === 'string'
const hasTexts = (value: unknown) => isRecord(value) && Object.values(value).every(isTextOrMissing)

const isUsable: Record<keyof ChatMessageMeta, (value: unknown) => boolean> = {
  reference: isTextOrMissing,
  sticker: isTextOrMissing,
  media: (media) => isRecord(media) && isAspectRatio(media.aspectRatio),
  replyMessage: (quote) => isRecord(quote) && hasTexts({ ...quote, id: String(quote.id) }),
  action: hasTexts,
  edited: () => true,
  icebreaker: () => true,
  'wink-template': () => true,
}
const partsOfMeta = Object.keys(isUsable) as (keyof ChatMessageMeta)[]

/**
 * Removes invalid fields from a message's metadata. The metadata may be wrong, because another phone has written it.
 */
const usableMeta = (written: unknown): ChatMessageMeta => {
  const meta: ChatMessageMeta = isRecord(written) ? written : {}
  const odd = partsOfMeta.filter((part) => meta[part] !== undefined && !isUsable[part](meta[part]))
  return odd.length === 0 ? meta : { ...meta, ...Object.fromEntries(odd.map((part) => [part, undefined])) }
}

/**
 * Returns the key of a message: its tag, or its id if the tag is missing or forged. A tag that begins with the
 * recipient's id is forged.
 */
export const messageKeyOf = ({ id, tag, recipient }: Record<'id' | 'recipient', string> & { tag?: string }) =>
  String(tag && !String(tag).startsWith(`${recipient}_`) ? tag : id)

export const apiMessageAdapter = (record: Partial<ChatMessage> | undefined, userId: string): DialogMessage => {
  const { id = '', tag, sender = '', recipient = '', status, timestamp, reactions } = record ?? {}
  const text = String(record?.text ?? '')
  const meta = usableMeta(record?.meta)
  const media = meta.reference ? parseMediaReference(meta.reference) : undefined
  const message: DialogMessage = {
    id: String(id),
    tag: messageKeyOf({ id, tag, recipient }),
    type: media?.type ?? MessageType.Text,
    sender: String(sender),
    recipient: String(recipient),
    status: status ?? ApiMessageDeliveryStatus.Unknown,
    timestamp: timestamp ?? 0,
    meta,
    outgoing: String(sender) === userId,
    placeholder: text,
    read: record?.read === true,
    content: media && media.type !== MessageType.Gif ? media.value : text,
  }
  if (meta['wink-template']) message.reason = meta['wink-template']
  if (reactions?.length) message.reactions = reactions
  return message
}

/** Converts a message from a server event, and its time from seconds to ms. */
export const wsMessageAdapter = (payload: ChatMessage, userId: string) => {
  const message = apiMessageAdapter(payload, userId)
  message.timestamp *= 1000
  return message
}

/**
 * Whether the server certainly has the message. The server replaces the id of a new message, so the id no longer
 * matches the tag.
 */
export const isMessageOnServer = ({ outgoing, tag, sender, id }: DialogMessage) =>
  !outgoing || tag !== `${sender}_${id}`

/** Whether the message is being sent, or was being sent when the application was closed. */
export const isBeingSent = ({ _isUnsent, status }: DialogMessage) =>
  _isUnsent === true && status === ApiMessageDeliveryStatus.Unknown

/** The id of the other person in the chat. */
export const otherPersonIdOf = ({ outgoing, sender, recipient }: DialogMessage) => (outgoing ? recipient : sender)

/** The fields that mark a message as failed. The user can send a failed message again or delete it. */
export const fieldsOfFailedMessage = { status: ApiMessageDeliveryStatus.Failed, _uploadProgress: undefined }

export const isUnreadMessage = (message?: DialogMessage): message is DialogMessage =>
  message !== undefined && !message.outgoing && !message.read && !message._isUnsent
