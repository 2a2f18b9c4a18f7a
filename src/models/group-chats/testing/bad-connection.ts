import type { WebSocket as ServerSocket } from 'ws'
import { seededRandom } from '@/models/messages/testing/bad-connection'
import { parseRequestBody } from '../../../../server/requests/request-body'
import { scenarios } from '../../../../server/scenarios'
import { createServices } from '../../../../server/services'
import { handleGroupChatSocket } from '../../../../server/transport/group-chat-socket'
import { createWorld } from '../../../../server/world/world'

/** The stand-in back end behind a bad connection, in pretended time. */
export const badConnection = {
  world: createWorld(''),
  isOpen: true,
  isCalm: true,
  sockets: new Set<UnreliableSocket>(),

  /** To a world in which nothing has happened yet. */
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

/** Mostly quick, now and then very slow. */
export const randomDelay = () =>
  badConnection.isCalm ? 10 : seededRandom() < 0.25 ? seededRandom() * 9000 : seededRandom() * 200

/** Request or answer may get lost. Members are asked for only once: who isn't told of them goes without. */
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

/** What goes the same way arrives in order. */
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
