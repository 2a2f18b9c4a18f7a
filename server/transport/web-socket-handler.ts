import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import type { WebSocket } from 'ws'
import type { World } from '../world/world'
import { consumeSocketKey, sendEventsToSocket } from './event-socket'
import { handleGroupChatSocket } from './group-chat-socket'
import { sendPushesToSocket } from './push-socket'
import { logRequest } from './request-listener'
import type { LoggedRequest, RequestLog } from './request-log'
import type { Sockets } from './sockets'

interface UpgradeOptions {
  world: World
  requests: RequestLog
  strike: (request: LoggedRequest) => Promise<number | undefined>
  sockets: Sockets
}

/** Handles the requests that open a WebSocket: for a user's events, for the group chats, or for pushes. */
export const createWebSocketHandler = ({ world, requests, strike, sockets }: UpgradeOptions) => {
  /** Logs a JSON-RPC call on a socket, and applies the faults of the test to this call. */
  const observe = (call: { method: string; params: unknown }, user: string) => {
    const logged: LoggedRequest = {
      method: call.method,
      host: 'chat',
      path: '/',
      query: {},
      body: call.params,
      headers: {},
      user,
    }
    requests.all.push(logged)
    return strike(logged)
  }

  const open = async (request: Request, accept: () => Promise<WebSocket>): Promise<number> => {
    const logged = logRequest(world, requests, request)
    const status = await strike(logged)
    if (status !== undefined) return status
    if (logged.host === 'chat') {
      const socket = await accept()
      handleGroupChatSocket({ world, socket, observe, claim: (userId) => sockets.claim(socket, userId) })
      return 101
    }
    if (logged.host === 'push' && logged.query.address) {
      sendPushesToSocket(world, logged.query.address, await accept())
      return 101
    }
    const session = logged.host.startsWith('rt') ? consumeSocketKey(world, logged.path.slice(1)) : undefined
    if (!session) return 401
    logged.user = session.userId
    const socket = await accept()
    sockets.claim(socket, session.userId)
    sendEventsToSocket(world, session, socket, logged.query.sync)
    return 101
  }

  return async (incoming: IncomingMessage, connection: Duplex, head: Buffer) => {
    // Without an error listener, a client that disconnects early would crash the server.
    connection.on('error', () => connection.destroy())
    const { host = '', 'user-agent': userAgent = '' } = incoming.headers
    const request = new Request(`http://${host}${incoming.url}`, { headers: { 'user-agent': userAgent } })
    const status = await open(request, () => sockets.accept(incoming, connection, head))
    if (status !== 101) connection.end(`HTTP/1.1 ${status} Refused\r\nConnection: close\r\n\r\n`)
  }
}
