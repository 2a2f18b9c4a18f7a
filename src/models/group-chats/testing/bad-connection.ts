import type { WebSocket as ServerSocket } from 'ws'
import { random } from '@/models/messages/testing/bad-connection'
import { parseRequestBody } from '../../../../server/requests/request-body'
import { scenarios } from '../../../../server/scenarios'
import { createServices } from '../../../../server/services'
import { handleGroupChatSocket } from '../../../../server/transport/group-chat-socket'
import { createWorld } from '../../../../server/world/world'

/** The stand-in back end behind a bad connection, in pretended time. */
export const line = {
  world: createWorld(''),
  isOpen: true,
  isCalm: true,
  sockets: new Set<BadSocket>(),

  /** To a world in which nothing has happened yet. */
  begin: () => {
    line.world = createWorld('localhost:4000')
    scenarios.default(line.world)
    service = createServices(line.world, '')('api')
  },
  loseSockets: () => {
    for (const socket of line.sockets) socket.close()
  },
}
let service: ReturnType<ReturnType<typeof createServices>>

/** Mostly quick, now and then very slow. */
export const delay = () => (line.isCalm ? 10 : random() < 0.25 ? random() * 9000 : random() * 200)

/** Request or answer may get lost. Members are asked for only once: who isn't told of them goes without. */
export const fetchBadly = async (request: Request) => {
  const isSafe = line.isCalm || request.url.includes('/members')
  const travel = async () => {
    await new Promise((arrived) => setTimeout(arrived, isSafe ? random() * 200 : delay()))
    if (!line.isOpen || (!isSafe && random() < 0.1)) throw new Error('lost')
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
    last = Math.max(last, Date.now() + delay())
    setTimeout(arrive, last - Date.now())
  }
}

export class BadSocket {
  static readonly OPEN = 1
  readyState = 0
  onopen?: () => void
  onmessage?: (event: { data: string }) => void
  onclose?: (event: object) => void
  private readonly server: Record<string, (data?: string) => void> = {}
  private readonly up = createWay()
  private readonly down = createWay()

  constructor() {
    this.up(() => (line.isOpen ? this.open() : this.close()))
  }

  private open() {
    if (this.readyState > BadSocket.OPEN) return
    this.readyState = BadSocket.OPEN
    line.sockets.add(this)
    const socket = {
      on: (type: string, listener: () => void) => Object.assign(this.server, { [type]: listener }),
      send: (data: string) => this.down(() => this.onmessage?.({ data })),
    } as unknown as ServerSocket
    handleGroupChatSocket({ world: line.world, socket, claim: () => {}, observe: async () => undefined })
    this.onopen?.()
  }

  send(text: string) {
    this.up(() => line.sockets.has(this) && this.server.message?.(text))
  }

  close() {
    this.readyState = 3
    line.sockets.delete(this)
    this.server.close?.()
    this.onclose?.({})
  }
}
