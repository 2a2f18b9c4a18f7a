import { avatarAdapter } from '@/api/group-chat/avatar-adapter'
import { canLoadWithoutTap } from '@/api/media/media-source'
import type { PageDescription } from '@/api/pages/page-description'
import type { GroupMessageRecord } from '@/api/rest/records'
import type { UploadProgress } from '@/api/rest/send-file'
import { isRecord } from '@/core/utilities/is-record'
import { isAspectRatio } from '@/models/chat/is-aspect-ratio'

export enum GroupMessageType {
  default = 'default',
  /** A notice to all, such as somebody's joining. A group's row tells of it, the chat doesn't. */
  system = 'system',
  /** A card for one person. */
  systemPersonal = 'system-personal',
}

export enum GroupMessageSubType {
  memberAdded = 'member-added',
}

export interface GroupMessageReference {
  mimeType: string
  /** A whole address, maybe a stranger's. */
  reference: string
  /** The file on this phone, and the still of a video. */
  _source?: string
  _preview?: string
}

export interface GroupMessageMeta {
  /** Made by the phone that sent a photo or video. */
  localMessageId?: string
  replyMessageId?: string
  replyMessage?: GroupChatMessage
  replyMessageWasDeleted?: boolean
  subType?: string
  addedMemberId?: string
  addedMember?: { name: string; picture: string }
  aspectRatio?: number
  /** "pack/file" */
  sticker?: string
  icebreaker?: boolean
  wasUpdated?: boolean
}

/** What one member wrote to all. What begins with "_" exists on this phone only. */
export interface GroupChatMessage {
  /** The service's; until it has the message, our own. */
  id: string
  groupId: string
  /** Its place in the group. */
  number: number
  createdAt: string
  text: string
  type: GroupMessageType
  /** The group chats' id of the person. */
  senderId: string
  /** `externalId` is the person's id everywhere else. */
  sender: { externalId: string; name: string; picture: string }
  /** Only the first one counts. */
  references: GroupMessageReference[]
  meta: GroupMessageMeta

  /** Under which this phone holds what it has sent itself. */
  _key?: string
  /** On its way: the service doesn't have it yet. */
  _isUnsent?: true
  /** Since it has left, the service may have it: above this number, the last one that was known then. */
  _leftAfter?: number
  _uploadProgress?: UploadProgress
  /** What the page says of itself that the text links to; it counts as long as the text is the same. */
  _linkPreview?: { linkText: string; linkPreviewData: PageDescription }
}

export const messageKeyOf = ({ _key, id }: GroupChatMessage) => _key ?? id

export const stringOrEmpty = (value: unknown) => (typeof value === 'string' ? value : '')
const textOrNothing = (value: unknown) => stringOrEmpty(value) || undefined
const numberIn = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) ? value : 0)

const pictureIn = ({ picture }: Record<string, unknown>) => avatarAdapter(stringOrEmpty(picture)) ?? ''

/** Members could write the address, too. The service has them all at our own host. */
const ownPictureIn = (person: Record<string, unknown>) => {
  const picture = pictureIn(person)
  return picture && canLoadWithoutTap(picture) ? picture : ''
}

/** A pack and a file, each one plain part of an address. */
const isSticker = (value: unknown) => /^[\w-]+\/[\w-]+(\.[\w-]+)*$/.test(stringOrEmpty(value))

const referencesIn = (value: unknown) =>
  (Array.isArray(value) ? value : []).filter(isRecord).flatMap(({ mimeType, reference }) => {
    const isAddress = /^https?:\/\//.test(stringOrEmpty(reference))
    return isAddress ? [{ mimeType: stringOrEmpty(mimeType), reference: stringOrEmpty(reference) }] : []
  })

/** The service puts the message there that was named. Any other one was written by somebody's phone. */
const quoteIn = (value: unknown, id?: string) => {
  if (!isRecord(value) || !id || value._id !== id) return
  const { replyMessage: _, ...meta } = isRecord(value.meta) ? value.meta : {}
  return messageAdapter({ ...value, meta })
}

/** Who has joined. Only the service's own messages tell. */
const joiningIn = ({ subType, addedMemberId, addedMember }: Record<string, unknown>) => ({
  subType: textOrNothing(subType),
  addedMemberId: textOrNothing(addedMemberId),
  addedMember: isRecord(addedMember)
    ? { name: stringOrEmpty(addedMember.name), picture: ownPictureIn(addedMember) }
    : undefined,
})

/** Other phones write it, too. What couldn't be drawn is left out. */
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

/** What an edit has changed. */
export const parseMessageEdit = ({
  text,
  references,
  meta,
}: Partial<GroupMessageRecord>): Partial<GroupChatMessage> => ({
  ...(text && { text }),
  ...(references && { references: referencesIn(references) }),
  ...(meta && { meta: metaIn(meta) }),
})

/** A message as the service tells of it. */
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
