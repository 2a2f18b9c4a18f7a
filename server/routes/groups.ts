import { stopwords } from '@/resources/catalogues/stop-words'
import { getUploadedPicture } from '../pictures/people-media'
import { HttpError } from '../requests/http-error'
import {
  parseOptionalField,
  parseRecordField,
  parseRecordListField,
  parseTextField,
  parseTextListField,
  parseTextOrNullField,
} from '../requests/parse-fields'
import { createFileResponse } from '../transport/file-response'
import { handleRpcCall, RpcError, type RpcMethods } from '../transport/json-rpc'
import { getUploadedFile, type Routes, requireSession } from '../transport/routes'
import {
  addGroupMessage,
  createGroupMemberRecord,
  createGroupMessageRecord,
  joinGroup,
  leaveGroup,
  parseGroupChatUserId,
  sendGroupEvent,
} from '../world/groups'
import { storeFile } from '../world/media'
import { findUserByBearerToken } from '../world/service-tokens'
import type { User } from '../world/user'
import type { World } from '../world/world'
import type { Group, GroupMessage } from '../world/world-types'

interface Writer {
  world: World
  me: User
}

const groupIn = (world: World, groupId: string): Group => {
  const group = world.groups.get(groupId)
  if (!group) throw new HttpError(404, 'unknown group')
  return group
}

const refuseOthers = (params: Record<string, unknown>, name: string, { me }: Writer) => {
  if (parseGroupChatUserId(parseTextField(params, name)) !== me.id)
    throw new RpcError(-32602, `"${name}" is somebody else`)
}

const ownMessage = (messageId: string, { world, me }: Writer): { group: Group; message: GroupMessage } => {
  for (const group of world.groups.values()) {
    const message = group.messages.find(({ _id }) => _id === messageId)
    if (message && group.members.includes(me.id)) return { group, message }
  }
  throw new RpcError(-32602, 'unknown message')
}

/**
 * Refuses messages with stop words (forbidden words), but finds only those that consist of letters and digits. The
 * application expects the HTTP status 406 for this.
 */
const moderate = (record: unknown) => {
  const text = parseOptionalField(parseTextField, parseOptionalField(parseRecordField, record, 'params'), 'text') ?? ''
  const words = text.toLowerCase().split(/[^\p{L}\p{N}]+/u)
  if (stopwords.some((word) => words.includes(word))) {
    throw new HttpError(406, 'Refused by moderation', 'This message breaks the rules of the group')
  }
}

const referencesIn = (params: Record<string, unknown>) =>
  parseRecordListField(params, 'references').map((file) => ({
    mimeType: parseTextField(file, 'mimeType'),
    reference: parseTextField(file, 'reference'),
  }))

const withoutPrivateMembers = (meta: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(meta).filter(([name]) => !name.startsWith('_')))

const methods: RpcMethods<Writer> = {
  'messages.create': (params, writer) => {
    const { world, me } = writer
    refuseOthers(params, 'senderId', writer)
    if (parseTextField(params, 'type') !== 'default') throw new RpcError(-32602, '"type" is for the service')
    const group = groupIn(world, parseTextField(params, 'groupId'))
    if (!group.members.includes(me.id) || me.groupTags.includes('muted')) throw new RpcError(-32602, 'not allowed')
    const message = addGroupMessage(world, group, {
      text: parseTextField(params, 'text'),
      senderId: me.id,
      references: referencesIn(params),
      quotingMessageId: parseOptionalField(parseTextOrNullField, params, 'quotingMessageId') ?? null,
      meta: withoutPrivateMembers(parseOptionalField(parseRecordField, params, 'meta') ?? {}),
    })
    return createGroupMessageRecord(world, group, message)
  },
  'messages.update': (params, writer) => {
    refuseOthers(params, 'senderId', writer)
    const { group, message } = ownMessage(parseTextField(params, 'messageId'), writer)
    if (message.senderId !== writer.me.id) throw new RpcError(-32602, 'not your message')
    const changes = { text: parseTextField(params, 'text'), references: referencesIn(params) }
    Object.assign(message, changes)
    message.meta = { ...message.meta, wasUpdated: true }
    sendGroupEvent(writer.world, group.members, 'event.messages.updated', {
      updates: [{ messageId: message._id, changes }],
    })
    return createGroupMessageRecord(writer.world, group, message)
  },
  'messages.removeMany': (params, writer) => {
    refuseOthers(params, 'senderId', writer)
    const { world, me } = writer
    const forEveryone = parseTextField(params, 'removedFor') === 'everyone'
    const messageIds = parseTextListField(params, 'messageIds')
    const found = messageIds.map((messageId) => ownMessage(messageId, writer))
    if (forEveryone && found.some(({ message }) => message.senderId !== me.id)) {
      throw new RpcError(-32602, 'not your message')
    }
    for (const { group, message } of found) {
      if (forEveryone) group.messages = group.messages.filter((other) => other !== message)
      else message.hiddenFor.push(me.id)
    }
    const receivers = forEveryone ? (found[0]?.group.members ?? []) : [me.id]
    sendGroupEvent(world, receivers, 'event.messages.removed', { messageIds })
    return true
  },
  'groups.addMembers': (params, { world, me }) => {
    for (const entry of parseRecordListField(params, 'groups')) {
      const group = groupIn(world, parseTextField(entry, 'groupId'))
      for (const memberId of parseTextListField(entry, 'memberIds')) {
        if (parseGroupChatUserId(memberId) !== me.id) throw new RpcError(-32602, '"memberIds" names somebody else')
        joinGroup(world, group, me, parseOptionalField(parseTextField, entry, 'greetingMessage') ?? '')
      }
    }
    return true
  },
  'groups.removeMember': (params, writer) => {
    refuseOthers(params, 'memberId', writer)
    for (const groupId of parseTextListField(params, 'groupIds'))
      leaveGroup(writer.world, groupIn(writer.world, groupId), writer.me.id)
    return true
  },
}

const byName = (one: User, other: User) => one.name.localeCompare(other.name)
const hasPicture = ({ media }: User) => media.length > 0

export const groupRoutes: Routes = {
  'POST /groupmessages': requireSession(({ world, me, body }) => {
    moderate(body)
    return handleRpcCall(methods, body, { world, me })
  }),
  'GET /groupmessages/users/:me/available-groups': requireSession(({ world, me }) => ({
    groups: [...world.groups.values()]
      .filter(({ members }) => !members.includes(me.id))
      .map(({ _id, name, thumbnail, meta }) => ({ groupId: _id, name, thumbnail, meta: { type: meta.type } })),
  })),
  'GET /groupmessages/groups/:groupId/members/count': requireSession(({ world, params }) => ({
    count: groupIn(world, params.groupId ?? '').members.length,
  })),
  'GET /groupmessages/groups/:groupId/members': requireSession(({ world, params, query }) => {
    const part = (query.get('nameSubstring') ?? '').toLowerCase()
    const members = groupIn(world, params.groupId ?? '')
      .members.flatMap((userId) => world.users.get(userId) ?? [])
      .filter((user) => user.name.toLowerCase().includes(part))
      .filter((user) => query.get('hasThumbnail') !== 'true' || hasPicture(user))
    if (query.get('orderName') === 'name') members.sort(byName)
    const from = Number(query.get('omit') ?? 0)
    const page = members.slice(from, from + Number(query.get('select') ?? 50))
    return { users: page.map((user) => createGroupMemberRecord(world, user)) }
  }),
  'POST /common/groupmessages/message/report': requireSession(({ world, me, body }) => {
    world.reports.push({ userId: me.id, report: body })
  }),
  'GET /common/groupmessages/:me/:groupId/notifications/mute': requireSession(({ me, params }) => ({
    isMuted: me.mutedGroups.includes(params.groupId ?? ''),
  })),
  'POST /common/groupmessages/:me/:groupId/notifications/mute': requireSession(({ me, params }) => {
    me.mutedGroups = [...new Set([...me.mutedGroups, params.groupId ?? ''])]
  }),
  'DELETE /common/groupmessages/:me/:groupId/notifications/mute': requireSession(({ me, params }) => {
    me.mutedGroups = me.mutedGroups.filter((groupId) => groupId !== params.groupId)
  }),
}

const stillSizes: Record<string, string> = { small: '.320x320.gallery', medium: '.1280x1280.gallery' }

export const groupMediaRoutes: Routes = {
  'POST /groups/:groupId': (call) => {
    if (!findUserByBearerToken(call.world, call.request, 'chat'))
      throw new HttpError(401, 'No chat token, or it is over')
    return {
      hash: storeFile(
        call.world,
        `/groups/${groupIn(call.world, call.params.groupId ?? '')._id}`,
        getUploadedFile(call),
      ),
    }
  },
  'GET /groups/:groupId/:hash': async ({ world, request, params: { groupId, hash = '' }, query }) => {
    const size = stillSizes[query.get('size') ?? '']
    const folder = `/groups/${groupId}`
    const file = size ? await getUploadedPicture(world, folder, hash + size) : world.files.get(`${folder}/${hash}`)
    if (!file) throw new HttpError(404, 'No such file')
    return createFileResponse(file, request.headers.get('range'))
  },
}
