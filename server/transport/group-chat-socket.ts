import type { WebSocket } from 'ws'
import { parseNumberField, parseTextField } from '../requests/parse-fields'
import {
  createGroupMessageRecord,
  createGroupPersonRecord,
  createGroupRecord,
  getVisibleGroupMessages,
  parseGroupChatUserId,
  toGroupChatUserId,
} from '../world/groups'
import { findUserByServiceToken } from '../world/service-tokens'
import type { World } from '../world/world'
import type { Group } from '../world/world-types'
import { createUnauthorizedError, handleRpcCall, RpcError, type RpcMethods } from './json-rpc'

const LARGEST_PAGE = 50

interface Connection {
  world: World
  /** The id of the signed-in user. Empty before the sign-in. */
  userId: string
  signIn: (userId: string, token: string) => void
}

const mine = ({ world, userId }: Connection, groupId: string): Group => {
  if (!userId) throw createUnauthorizedError()
  const group = world.groups.get(groupId)
  if (!group?.members.includes(userId)) throw new RpcError(-32602, 'unknown group')
  return group
}

const latestFirst = (one: Group, other: Group) =>
  (other.messages.at(-1)?.createdAt ?? '').localeCompare(one.messages.at(-1)?.createdAt ?? '')

const methods: RpcMethods<Connection> = {
  'users.signIn': (params, { world, signIn }) => {
    const token = parseTextField(params, 'jwt')
    const user = findUserByServiceToken(world, token, 'chat')
    if (!user) throw createUnauthorizedError()
    if (!user.hasGroupChats) throw new RpcError(-32602, 'unknown user')
    signIn(user.id, token)
    const { _id, name, picture } = createGroupPersonRecord(world, user.id)
    return { _id, name, picture, roles: ['user'] }
  },
  'groups.searchPersonal': (params, { world, userId }) => {
    if (!userId || parseTextField(params, 'userId') !== toGroupChatUserId(userId)) throw createUnauthorizedError()
    const size = parseNumberField(params, 'pageSize')
    const from = (parseNumberField(params, 'page') - 1) * size
    const groups = [...world.groups.values()].filter(({ members }) => members.includes(userId)).sort(latestFirst)
    return { groups: groups.slice(from, from + size).map((group) => createGroupRecord(world, group, userId)) }
  },
  'messages.searchPersonal': (params, connection) => {
    const { world, userId } = connection
    const group = mine(connection, parseTextField(params, 'groupId'))
    const from = parseNumberField(params, 'numberFrom')
    const to = from + Math.min(LARGEST_PAGE, parseNumberField(params, 'pageSize'))
    const messages = getVisibleGroupMessages(group, userId).filter(({ number }) => number >= from && number < to)
    return { list: messages.map((message) => createGroupMessageRecord(world, group, message)) }
  },
  'groups.setSeenMessageNumber': (params, connection) => {
    const group = mine(connection, parseTextField(params, 'groupId'))
    if (parseGroupChatUserId(parseTextField(params, 'userId')) !== connection.userId) throw createUnauthorizedError()
    group.seen.set(connection.userId, parseNumberField(params, 'messageNumber'))
    return {}
  },
}

interface GroupChatOptions {
  world: World
  socket: WebSocket
  claim: (userId: string) => void
  /** Logs a JSON-RPC call. Resolves with an HTTP status if a test wants the call to fail. */
  observe: (call: { method: string; params: unknown }, userId: string) => Promise<number | undefined>
}

const parsed = (data: string): unknown => {
  try {
    return JSON.parse(data)
  } catch {
    return undefined
  }
}

const callIn = (record: unknown) => {
  const { method = '', params } = Object(record)
  return { method: String(method), params }
}

/** Handles a socket for group chats. After signing in, the client can send requests, and receives events. */
export const handleGroupChatSocket = ({ world, socket, claim, observe }: GroupChatOptions) => {
  const hear = (event: object) => socket.send(JSON.stringify(event))
  const close = () => socket.close(1008, 'session over')
  const connection: Connection = {
    world,
    userId: '',
    signIn: (userId, token) => {
      connection.userId = userId
      claim(userId)
      const listeners = world.groupListeners.get(userId) ?? new Set()
      world.groupListeners.set(userId, listeners.add(hear))
      world.groupChatTokens.get(token)?.closers.add(close)
    },
  }
  socket.on('close', () => world.groupListeners.get(connection.userId)?.delete(hear))

  socket.on('message', async (data) => {
    const record = parsed(String(data))
    const status = await observe(callIn(record), connection.userId)
    const answer =
      status === undefined
        ? await handleRpcCall(methods, record, connection)
        : { jsonrpc: '2.0', id: Object(record).id, error: { code: -32603, message: `Fault ${status} set by a test` } }
    socket.send(JSON.stringify(answer))
  })
}
