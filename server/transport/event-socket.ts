import type { WebSocket } from 'ws'
import { HOUR } from '@/core/utilities/duration'
import { getEventStream, getServerEventsAfter } from '../world/server-events'
import type { Session, World } from '../world/world'
import type { ServerEventFrame } from '../world/world-types'

const LONGEST_CONNECTION = HOUR

/**
 * Returns the session that the socket key belongs to, and deletes the key. Each key is valid for only one connection.
 */
export const consumeSocketKey = (world: World, key: string): Session | undefined => {
  const found = world.socketKeys.get(key)
  world.socketKeys.delete(key)
  return found && found.ends > Date.now() ? world.sessions.get(found.session) : undefined
}

/**
 * Sends server events to a user's socket: first those after the `sync` token, then each new event. Closes the socket
 * after an hour.
 */
export const sendEventsToSocket = (world: World, { userId, closers }: Session, socket: WebSocket, sync?: string) => {
  const hear = (frame: ServerEventFrame) => socket.send(JSON.stringify(frame))
  if (sync) for (const frame of getServerEventsAfter(world, userId, sync)) hear(frame)

  const { listeners } = getEventStream(world, userId)
  listeners.add(hear)
  const close = () => socket.close(1008, 'session over')
  closers.add(close)
  socket.on('close', () => {
    listeners.delete(hear)
    closers.delete(close)
  })
  world.later(LONGEST_CONNECTION, () => socket.close(1000, 'by ttl'))
}
