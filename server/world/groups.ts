import { randomBytes } from 'node:crypto'
import { DAY } from '@/core/utilities/duration'
import { sendPush } from './pushes'
import { sendServerEvent } from './server-events'
import type { User } from './user'
import { getServiceUrl, type World } from './world'
import type { Group, GroupMessage } from './world-types'

/** Returns a new id with 24 hexadecimal digits, like all ids of the group-chat service. */
export const createGroupChatId = () => randomBytes(12).toString('hex')

/** Returns the id of a user in the group-chat service, which has other ids than the API. */
export const toGroupChatUserId = (userId: string) => userId.padStart(24, '0')
/** Returns the user id for an id of the group-chat service, or an empty string if it doesn't have 24 digits. */
export const parseGroupChatUserId = (chatId: string) => (chatId.length === 24 ? chatId.replace(/^0+/, '') : '')

const pictureOf = (world: World, user: User) => {
  const main = user.media.find(({ tags }) => tags.includes('thumbnail')) ?? user.media[0]
  if (!main) return ''
  const still = main.kind === 'videos' ? '/preview' : ''
  return getServiceUrl(world, 'api', `/users/${user.id}/${main.kind}/${main.baseName}${still}`)
}

export const createGroupPersonRecord = (world: World, userId: string) => {
  const user = world.users.get(userId)
  return {
    _id: toGroupChatUserId(userId),
    name: user?.name ?? '',
    picture: user ? pictureOf(world, user) : '',
    sub: userId,
  }
}

const ageOf = ({ birthday, visibility }: User) =>
  birthday && visibility.age ? Math.floor((Date.now() - Date.parse(birthday)) / (365.25 * DAY)) : undefined

export const createGroupMemberRecord = (world: World, user: User) => {
  const main = user.media.find(({ tags }) => tags.includes('thumbnail')) ?? user.media[0]
  return {
    userId: user.id,
    name: user.name,
    age: ageOf(user),
    isVerified: user.isVerified,
    pronouns: user.pronouns,
    picture: pictureOf(world, user),
    ...(main && { thumbnail: { baseName: main.baseName, mediaType: main.mediaType } }),
  }
}

const replyOf = (world: World, group: Group, replyId: unknown) => {
  if (typeof replyId !== 'string') return {}
  const reply = group.messages.find(({ _id }) => _id === replyId)
  return reply
    ? { replyMessage: createGroupMessageRecord(world, group, { ...reply, meta: {} }) }
    : { replyMessageWasDeleted: true }
}

export const createGroupMessageRecord = (world: World, group: Group, message: GroupMessage): object => {
  const { hiddenFor, senderId, recipientId, meta, ...fields } = message
  const { addedMemberId } = meta
  return {
    ...fields,
    senderId: senderId && toGroupChatUserId(senderId),
    recipientId: recipientId && toGroupChatUserId(recipientId),
    ...(senderId && { sender: createGroupPersonRecord(world, senderId) }),
    meta: {
      ...meta,
      ...replyOf(world, group, meta.replyMessageId),
      ...(typeof addedMemberId === 'string' && {
        addedMember: createGroupPersonRecord(world, parseGroupChatUserId(addedMemberId)),
      }),
    },
    reactions: [],
  }
}

export const getVisibleGroupMessages = ({ messages }: Group, userId: string): GroupMessage[] =>
  messages.filter(
    ({ hiddenFor, recipientId }) => !hiddenFor.includes(userId) && (recipientId === null || recipientId === userId),
  )

export const createGroupRecord = (world: World, group: Group, userId: string) => {
  const last = getVisibleGroupMessages(group, userId).at(-1)
  return {
    _id: group._id,
    name: group.name,
    thumbnail: group.thumbnail,
    meta: group.meta,
    seenMessageNumber: group.seen.get(userId) ?? 0,
    mentions: [],
    ...(last && { lastMessage: createGroupMessageRecord(world, group, last) }),
  }
}

export const sendGroupEvent = (world: World, userIds: string[], event: string, params: object) => {
  for (const userId of userIds) {
    for (const hear of world.groupListeners.get(userId) ?? []) {
      hear({ jsonrpc: '2.0', method: 'event', params: { event, ...params } })
    }
  }
}

export const addGroupMessage = (world: World, group: Group, fields: Partial<GroupMessage>): GroupMessage => {
  const message: GroupMessage = {
    _id: createGroupChatId(),
    groupId: group._id,
    number: group.nextNumber++,
    createdAt: new Date().toISOString(),
    type: 'default',
    text: '',
    senderId: null,
    recipientId: null,
    quotingMessageId: null,
    references: [],
    meta: {},
    hiddenFor: [],
    ...fields,
  }
  group.messages.push(message)
  const receivers = message.recipientId ? [message.recipientId] : group.members
  sendGroupEvent(world, receivers, 'event.messages.created', {
    message: createGroupMessageRecord(world, group, message),
  })
  if (message.type === 'default') notify(world, group, message)
  return message
}

const notify = (world: World, group: Group, { senderId, text }: GroupMessage) => {
  for (const userId of group.members) {
    if (userId === senderId || world.users.get(userId)?.mutedGroups.includes(group._id)) continue
    sendPush(world, userId, { title: group.name, text, uri: `groupmessages/${group._id}` })
  }
}

export const joinGroup = (world: World, group: Group, user: User, greetingMessage: string) => {
  if (group.members.includes(user.id)) return
  group.members.push(user.id)
  group.seen.set(user.id, 0)
  const { userId: sub, ...person } = createGroupMemberRecord(world, user)
  sendGroupEvent(world, group.members, 'event.groups.member.added', {
    groupId: group._id,
    memberId: toGroupChatUserId(user.id),
    member: { _id: toGroupChatUserId(user.id), sub, ...person },
    group: createGroupRecord(world, group, user.id),
  })
  sendServerEvent(world, user.id, 'event.common.groupmessages.groups.user.added', { groupId: group._id })
  addGroupMessage(world, group, {
    type: 'system',
    text: `${user.name} joined`,
    meta: { subType: 'member-added', addedMemberId: toGroupChatUserId(user.id) },
  })
  if (greetingMessage) {
    addGroupMessage(world, group, { type: 'system-personal', text: greetingMessage, recipientId: user.id })
  }
}

export const deleteGroup = (world: World, group: Group) => {
  world.groups.delete(group._id)
  sendGroupEvent(world, group.members, 'event.groups.removed', { groupId: group._id })
}

export const leaveGroup = (world: World, group: Group, userId: string) => {
  const members = group.members
  if (!members.includes(userId)) return
  group.members = members.filter((id) => id !== userId)
  sendGroupEvent(world, members, 'event.groups.member.removed', {
    groupId: group._id,
    memberId: toGroupChatUserId(userId),
  })
}
