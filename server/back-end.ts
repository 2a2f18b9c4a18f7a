import { createServer, type Server } from 'node:http'
import type { Socket } from 'node:net'
import { getRequestListener } from '@hono/node-server'
import { type ScenarioName, scenarios } from './scenarios'
import { createServices } from './services'
import { createFaultInjector, type Faults } from './transport/faults'
import { resolveLocalHosts } from './transport/hosts'
import { createRequestListener } from './transport/request-listener'
import { createRequestLog, type RequestLog } from './transport/request-log'
import { createSockets, type SocketCloseOptions } from './transport/sockets'
import { createWebSocketHandler } from './transport/web-socket-handler'
import { sendServerEvent } from './world/server-events'
import { startTimers } from './world/timers'
import { createWorld, type World } from './world/world'

interface BackEndOptions {
  /** The port of the server, 4000 by default. With 0, the system chooses a free port. */
  port?: number
  scenario?: ScenarioName
  /** The folder of the web build, "dist" by default. */
  webRoot?: string
}

export interface BackEnd {
  port: number
  /** The server's host and port, such as "localhost:4000". */
  domain: string
  world: World
  requests: RequestLog
  faults: Faults
  closeSockets(options?: SocketCloseOptions): void
  /** Sends a server event to a user. */
  send(userId: string, event: { label: string; payload: unknown }): void
  close(): Promise<void>
}

const listen = (server: Server, port: number) =>
  new Promise<number>((listening, failed) => {
    server.once('error', failed)
    server.listen(port, '127.0.0.1', () => {
      const address = server.address()
      listening(typeof address === 'object' && address ? address.port : port)
    })
  })

export const startBackEnd = async (options: BackEndOptions = {}): Promise<BackEnd> => {
  resolveLocalHosts()
  const server = createServer()
  const port = await listen(server, options.port ?? 4000)
  const world = createWorld(`localhost:${port}`)
  scenarios[options.scenario ?? 'default'](world)
  world.streams.clear() // clients mustn't receive the events that creating the test data has caused
  startTimers(world)

  const requests = createRequestLog()
  const { faults, strike, isAnswerLost, altered } = createFaultInjector()
  const sockets = createSockets()
  const serviceOf = createServices(world, options.webRoot ?? 'dist')
  const listener = createRequestListener({ world, requests, strike, isAnswerLost, altered, serviceOf })
  server.on('request', getRequestListener(listener, { overrideGlobalObjects: false }))
  server.on('upgrade', createWebSocketHandler({ world, requests, strike, sockets }))

  const connections = new Set<Socket>()
  server.on('connection', (connection) => {
    connections.add(connection)
    connection.on('close', () => connections.delete(connection))
  })

  return {
    port,
    domain: world.domain,
    world,
    requests,
    faults,
    closeSockets: sockets.close,
    send: (userId, { label, payload }) => sendServerEvent(world, userId, label, payload),
    close: () =>
      new Promise((closed) => {
        world.close()
        server.close(() => closed())
        for (const connection of connections) connection.destroy()
      }),
  }
}
