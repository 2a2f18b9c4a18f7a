import type { WebSocket } from 'ws'
import { numberIn, textIn } from '../requests/input'
import type { Group } from '../world/contents'
import { chatIdOf, chatPerson, groupRecord, messageRecord, userIdOf, visibleInGroup } from '../world/groups'
import { userOfServiceToken } from '../world/service-tokens'
import type { World } from '../world/world'
import { answerRpc, RpcError, type RpcMethods, unauthorized } from './json-rpc'

const LARGEST_PAGE = 50

interface Connection {
  world: World
  /** Empty before the sign-in. */
  userId: string
  signIn: (userId: string, token: string) => void
}

const mine = ({ world, userId }: Connection, groupId: string): Group => {
  if (!userId) throw unauthorized()
  const group = world.groups.get(groupId)
  if (!group?.members.includes(userId)) throw new RpcError(-32602, 'unknown group')
  return group
}

const latestFirst = (one: Group, other: Group) =>
  (other.messages.at(-1)?.createdAt ?? '').localeCompare(one.messages.at(-1)?.createdAt ?? '')

const methods: RpcMethods<Connection> = {
  'users.signIn': (params, { world, signIn }) => {
    const token = textIn(params, 'jwt')
    const user = userOfServiceToken(world, token, 'chat')
    if (!user) throw unauthorized()
    if (!user.hasGroupChats) throw new RpcError(-32602, 'unknown user')
    signIn(user.id, token)
    const { _id, name, picture } = chatPerson(world, user.id)
    return { _id, name, picture, roles: ['user'] }
  },
  'groups.searchPersonal': (params, { world, userId }) => {
    if (!userId || textIn(params, 'userId') !== chatIdOf(userId)) throw unauthorized()
    const size = numberIn(params, 'pageSize')
    const from = (numberIn(params, 'page') - 1) * size
    const groups = [...world.groups.values()].filter(({ members }) => members.includes(userId)).sort(latestFirst)
    return { groups: groups.slice(from, from + size).map((group) => groupRecord(world, group, userId)) }
  },
  'messages.searchPersonal': (params, connection) => {
    const { world, userId } = connection
    const group = mine(connection, textIn(params, 'groupId'))
    const from = numberIn(params, 'numberFrom')
    const to = from + Math.min(LARGEST_PAGE, numberIn(params, 'pageSize'))
    const messages = visibleInGroup(group, userId).filter(({ number }) => number >= from && number < to)
    return { list: messages.map((message) => messageRecord(world, group, message)) }
  },
  'groups.setSeenMessageNumber': (params, connection) => {
    const group = mine(connection, textIn(params, 'groupId'))
    if (userIdOf(textIn(params, 'userId')) !== connection.userId) throw unauthorized()
    group.seen.set(connection.userId, numberIn(params, 'messageNumber'))
    return {}
  },
}

interface GroupChatOptions {
  world: World
  socket: WebSocket
  claim: (userId: string) => void
  /** Logs a call and gives the status of a fault that a test has set. */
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

/** One connection to the group chats: it signs in first, then reads, and hears what happens in its groups. */
export const joinGroupChats = ({ world, socket, claim, observe }: GroupChatOptions) => {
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
        ? await answerRpc(methods, record, connection)
        : { jsonrpc: '2.0', id: Object(record).id, error: { code: -32603, message: `Fault ${status} set by a test` } }
    socket.send(JSON.stringify(answer))
  })
}
