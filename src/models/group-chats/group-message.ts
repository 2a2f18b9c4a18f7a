import { avatarAdapter } from '@/api/group-chat/avatar-adapter'
import { canLoadWithoutTap } from '@/api/media/media-source'
import type { PageDescription } from '@/api/pages/page-description'
import type { GroupMessageRecord } from '@/api/rest/records'
import type { UploadProgress } from '@/api/rest/send-file'
import { isRecord } from '@/core/utilities/is-record'
import { isAspectRatio } from '@/models/chat/is-aspect-ratio'

export enum GroupMessageType {
  default = 'default',
  /** A message from the server to all members, such as "Anna has joined". The chat itself doesn't show it. */
  system = 'system',
  /** A message from the server that only one member sees, such as the greeting. */
  systemPersonal = 'system-personal',
}

export enum GroupMessageSubType {
  memberAdded = 'member-added',
}

export interface GroupMessageReference {
  mimeType: string
  /** The complete URL of the file. Empty during the upload. Members can write any URL here. */
  reference: string
  /** The paths of the file and of a video's thumbnail on this phone. */
  _source?: string
  _preview?: string
}

export interface GroupMessageMeta {
  /** The id that the sender's phone has given to a photo or video. */
  localMessageId?: string
  replyMessageId?: string
  replyMessage?: GroupChatMessage
  replyMessageWasDeleted?: boolean
  subType?: string
  addedMemberId?: string
  addedMember?: { name: string; picture: string }
  aspectRatio?: number
  /** The sticker's path, in the form "pack/file". */
  sticker?: string
  icebreaker?: boolean
  wasUpdated?: boolean
}

/** A message in a group. The server doesn't know the fields that begin with "_". */
export interface GroupChatMessage {
  /** The message's id on the server. For an unsent message, this is the same as `_key`. */
  id: string
  groupId: string
  /** The message's position in the group. Later messages have higher numbers. Temporary if the message is unsent. */
  number: number
  createdAt: string
  text: string
  type: GroupMessageType
  /** The sender's id in the group chats. */
  senderId: string
  /** `externalId` is the sender's id in the rest of the application. */
  sender: { externalId: string; name: string; picture: string }
  /** The files of the message. Only the first file is used. */
  references: GroupMessageReference[]
  meta: GroupMessageMeta

  /** Identifies a message that was sent from this phone. Unlike `id`, this key never changes. */
  _key?: string
  /** True until the server has confirmed the message. */
  _isUnsent?: true
  /**
   * The number of the newest known message in the group when this message was sent. On the server, this message gets a
   * higher number.
   */
  _leftAfter?: number
  _uploadProgress?: UploadProgress
  /** The description of the page to which the text links. Outdated if `linkText` differs from `text`. */
  _linkPreview?: { linkText: string; linkPreviewData: PageDescription }
}

export const messageKeyOf = ({ _key, id }: GroupChatMessage) => _key ?? id

export const stringOrEmpty = (value: unknown) => (typeof value === 'string' ? value : '')
const textOrNothing = (value: unknown) => stringOrEmpty(value) || undefined
const numberIn = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) ? value : 0)

const pictureIn = ({ picture }: Record<string, unknown>) => avatarAdapter(stringOrEmpty(picture)) ?? ''

/** Returns the URL of a person's picture, or an empty string if the URL isn't on our own servers. */
const ownPictureIn = (person: Record<string, unknown>) => {
  const picture = pictureIn(person)
  return picture && canLoadWithoutTap(picture) ? picture : ''
}

/** Whether a value has the form "pack/file". Other values would be unsafe as a part of a URL. */
const isSticker = (value: unknown) => /^[\w-]+\/[\w-]+(\.[\w-]+)*$/.test(stringOrEmpty(value))

const referencesIn = (value: unknown) =>
  (Array.isArray(value) ? value : []).filter(isRecord).flatMap(({ mimeType, reference }) => {
    const isAddress = /^https?:\/\//.test(stringOrEmpty(reference))
    return isAddress ? [{ mimeType: stringOrEmpty(mimeType), reference: stringOrEmpty(reference) }] : []
  })

/**
 * Returns the quoted message. Undefined if it is missing, or has another id than `id`, because a member may have forged
 * it.
 */
const quoteIn = (value: unknown, id?: string) => {
  if (!isRecord(value) || !id || value._id !== id) return
  const { replyMessage: _, ...meta } = isRecord(value.meta) ? value.meta : {}
  return messageAdapter({ ...value, meta })
}

/** Returns the fields about a new member. Only a message from the server may have such fields. */
const joiningIn = ({ subType, addedMemberId, addedMember }: Record<string, unknown>) => ({
  subType: textOrNothing(subType),
  addedMemberId: textOrNothing(addedMemberId),
  addedMember: isRecord(addedMember)
    ? { name: stringOrEmpty(addedMember.name), picture: ownPictureIn(addedMember) }
    : undefined,
})

/** Returns the valid fields of a message's metadata. Another phone has written the metadata, so it may be wrong. */
const metaIn = (value: unknown, type = GroupMessageType.default): GroupMessageMeta => {
  const meta = isRecord(value) ? value : {}
  const { sticker, aspectRatio } = meta
  const replyMessageId = textOrNothing(meta.replyMessageId)
  const usable = {
    localMessageId: textOrNothing(meta.localMessageId),
    replyMessageId,
    replyMessage: quoteIn(meta.replyMessage, replyMessageId),
    replyMessageWasDeleted: meta.replyMessageWasDeleted === true || undefined,
    ...joiningIn(type === GroupMessageType.default ? {} : meta),
    aspectRatio: isAspectRatio(aspectRatio) ? aspectRatio : undefined,
    sticker: isSticker(sticker) ? stringOrEmpty(sticker) : undefined,
    icebreaker: meta.icebreaker === true || undefined,
    wasUpdated: meta.wasUpdated === true || undefined,
  } satisfies Record<keyof GroupMessageMeta, unknown>
  return Object.fromEntries(Object.entries(usable).filter(([, part]) => part !== undefined))
}

/** Returns the fields that an edit has changed. */
export const parseMessageEdit = ({
  text,
  references,
  meta,
}: Partial<GroupMessageRecord>): Partial<GroupChatMessage> => ({
  ...(text && { text }),
  ...(references && { references: referencesIn(references) }),
  ...(meta && { meta: metaIn(meta) }),
})

/** Converts a message from the server. */
export const messageAdapter = (record: Partial<GroupMessageRecord> | Record<string, unknown>): GroupChatMessage => {
  const sender = isRecord(record.sender) ? record.sender : {}
  const type = Object.values(GroupMessageType).find((known) => known === record.type) ?? GroupMessageType.default
  return {
    id: stringOrEmpty(record._id),
    groupId: stringOrEmpty(record.groupId),
    number: numberIn(record.number),
    createdAt: stringOrEmpty(record.createdAt),
    text: stringOrEmpty(record.text),
    type,
    senderId: stringOrEmpty(record.senderId),
    sender: { externalId: stringOrEmpty(sender.sub), name: stringOrEmpty(sender.name), picture: pictureIn(sender) },
    references: referencesIn(record.references),
    meta: metaIn(record.meta, type),
  }
}
