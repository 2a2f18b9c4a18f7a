import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import { type WebSocket, WebSocketServer } from 'ws'

export interface SocketCloseOptions {
  userId?: string
  /** The code of the closing frame. Without a code, the connection ends without a closing frame. */
  code?: number
  reason?: string
}

export interface Sockets {
  accept(request: IncomingMessage, socket: Duplex, head: Buffer): Promise<WebSocket>
  /** Stores which user a socket belongs to. Call this as soon as the user is known. */
  claim(socket: WebSocket, userId: string): void
  close(options?: SocketCloseOptions): void
}

export const createSockets = (): Sockets => {
  const server = new WebSocketServer({ noServer: true })
  const owners = new WeakMap<WebSocket, string>()
  return {
    accept: (request, socket, head) =>
      new Promise((connected) => {
        server.handleUpgrade(request, socket, head, (webSocket) => connected(webSocket))
      }),
    claim: (socket, userId) => {
      owners.set(socket, userId)
    },
    close: ({ userId, code, reason } = {}) => {
      for (const socket of server.clients) {
        if (userId !== undefined && owners.get(socket) !== userId) continue
        if (code === undefined) socket.terminate()
        else socket.close(code, reason)
      }
    },
  }
}
