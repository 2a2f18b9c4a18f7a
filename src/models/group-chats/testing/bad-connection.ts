import type { WebSocket as ServerSocket } from 'ws'
import { seededRandom } from '@/models/messages/testing/bad-connection'
import { parseRequestBody } from '../../../../server/requests/request-body'
import { scenarios } from '../../../../server/scenarios'
import { createServices } from '../../../../server/services'
import { handleGroupChatSocket } from '../../../../server/transport/group-chat-socket'
import { createWorld } from '../../../../server/world/world'

/** The stand-in server behind a simulated bad connection. */
export const badConnection = {
  world: createWorld(''),
  isOpen: true,
  isCalm: true,
  sockets: new Set<UnreliableSocket>(),

  /** Replaces the server with a new one. */
  begin: () => {
    badConnection.world = createWorld('localhost:4000')
    scenarios.default(badConnection.world)
    service = createServices(badConnection.world, '')('api')
  },
  loseSockets: () => {
    for (const socket of badConnection.sockets) socket.close()
  },
}
let service: ReturnType<ReturnType<typeof createServices>>

/** The delay of a request or response, in ms. Usually short, sometimes very long. */
export const randomDelay = () =>
  badConnection.isCalm ? 10 : seededRandom() < 0.25 ? seededRandom() * 9000 : seededRandom() * 200

/**
 * Sends a request. The request or its response may get lost. While the connection is open, requests for members don't
 * get lost, because the application doesn't retry them.
 */
export const fetchUnreliably = async (request: Request) => {
  const isSafe = badConnection.isCalm || request.url.includes('/members')
  const travel = async () => {
    await new Promise((arrived) => setTimeout(arrived, isSafe ? seededRandom() * 200 : randomDelay()))
    if (!badConnection.isOpen || (!isSafe && seededRandom() < 0.1)) throw new Error('lost')
  }
  await travel()
  const answer = await service(request, await parseRequestBody(request))
  await travel()
  return answer
}

/** Returns a function that delivers data with a random delay, but in order, like a socket. */
const createWay = () => {
  let last = 0
  return (arrive: () => void) => {
    last = Math.max(last, Date.now() + randomDelay())
    setTimeout(arrive, last - Date.now())
  }
}

export class UnreliableSocket {
  static readonly OPEN = 1
  readyState = 0
  onopen?: () => void
  onmessage?: (event: { data: string }) => void
  onclose?: (event: object) => void
  private readonly server: Record<string, (data?: string) => void> = {}
  private readonly up = createWay()
  private readonly down = createWay()

  constructor() {
    this.up(() => (badConnection.isOpen ? this.open() : this.close()))
  }

  private open() {
    if (this.readyState > UnreliableSocket.OPEN) return
    this.readyState = UnreliableSocket.OPEN
    badConnection.sockets.add(this)
    const socket = {
      on: (type: string, listener: () => void) => Object.assign(this.server, { [type]: listener }),
      send: (data: string) => this.down(() => this.onmessage?.({ data })),
    } as unknown as ServerSocket
    handleGroupChatSocket({ world: badConnection.world, socket, claim: () => {}, observe: async () => undefined })
    this.onopen?.()
  }

  send(text: string) {
    this.up(() => badConnection.sockets.has(this) && this.server.message?.(text))
  }

  close() {
    this.readyState = 3
    badConnection.sockets.delete(this)
    this.server.close?.()
    this.onclose?.({})
  }
}
