import type { ChatMessage, ChatMessageMeta, MessageReaction } from '@/api/rest/records'
import type { UploadProgress } from '@/api/rest/send-file'
import { ApiMessageDeliveryStatus, MessageType } from '@/core/enums'
import { isRecord } from '@/core/utilities/is-record'
import { isAspectRatio } from '@/models/chat/is-aspect-ratio'
import type { LocalFile } from '@/platform/network/local-file'
import { parseMediaReference } from './message-kinds'

/** One message between the signed-in user and somebody else. What begins with "_" exists on this phone only. */
export interface DialogMessage {
  /** The server's, or our own until the server has the message. */
  id: string
  /** The sending phone's key of the message, the same for its whole life. */
  tag: string
  type: MessageType
  sender: string
  recipient: string
  status: ApiMessageDeliveryStatus
  /** Milliseconds. What comes live is known to the second only. */
  timestamp: number
  meta: ChatMessageMeta
  outgoing: boolean
  placeholder: string
  read: boolean
  /** The text, or the file's name on the server. */
  content: string
  reason?: string
  reactions?: MessageReaction[]

  /** The address of the file, and of a still of a video. */
  _source?: string
  _preview?: string
  /** What the upload has to say of the file; gone when the server has it. */
  _file?: Pick<LocalFile, 'name' | 'type'>
  _uploadProgress?: UploadProgress
  /** The server doesn't have the message as it stands here. */
  _isUnsent?: boolean
  /** It has left, and the server's own copy will come. */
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

/** Others' phones write it, too. What couldn't be drawn is left out. */
const usableMeta = (written: unknown): ChatMessageMeta => {
  const meta: ChatMessageMeta = isRecord(written) ? written : {}
  const odd = partsOfMeta.filter((part) => meta[part] !== undefined && !isUsable[part](meta[part]))
  return odd.length === 0 ? meta : { ...meta, ...Object.fromEntries(odd.map((part) => [part, undefined])) }
}

/**
 * The key of a message: its tag, which begins with the sender's id. One that begins with the other person's counts as none,
 * or somebody could put a message in the place of what the other one has written.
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

/** Live messages count in seconds. */
export const wsMessageAdapter = (payload: ChatMessage, userId: string) => {
  const message = apiMessageAdapter(payload, userId)
  message.timestamp *= 1000
  return message
}

/** Until the server has a message, its tag is made of its id. Others' come from there, whatever tag they have been given. */
export const isMessageOnServer = ({ outgoing, tag, sender, id }: DialogMessage) =>
  !outgoing || tag !== `${sender}_${id}`

export const isBeingSent = ({ _isUnsent, status }: DialogMessage) =>
  _isUnsent === true && status === ApiMessageDeliveryStatus.Unknown

/** Whom the user talks to. */
export const otherPersonIdOf = ({ outgoing, sender, recipient }: DialogMessage) => (outgoing ? recipient : sender)

/** It stays where it is, to be sent again or deleted. */
export const fieldsOfFailedMessage = { status: ApiMessageDeliveryStatus.Failed, _uploadProgress: undefined }

/** Only what the server knows, and what others wrote, can be read by the user. */
export const isUnreadMessage = (message?: DialogMessage): message is DialogMessage =>
  message !== undefined && !message.outgoing && !message.read && !message._isUnsent
