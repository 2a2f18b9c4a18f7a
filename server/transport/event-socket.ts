import type { WebSocket } from 'ws'
import { HOUR } from '@/core/utilities/duration'
import type { Frame } from '../world/contents'
import { framesAfter, streamOf } from '../world/frames'
import type { Session, World } from '../world/world'

const LONGEST_CONNECTION = HOUR

/** The session that got this key. Each key opens one connection. */
export const redeemKey = (world: World, key: string): Session | undefined => {
  const found = world.socketKeys.get(key)
  world.socketKeys.delete(key)
  return found && found.ends > Date.now() ? world.sessions.get(found.session) : undefined
}

/** Sends what came after the token, then everything new, until the session ends. */
export const followEvents = (world: World, { userId, closers }: Session, socket: WebSocket, sync?: string) => {
  const hear = (frame: Frame) => socket.send(JSON.stringify(frame))
  if (sync) for (const frame of framesAfter(world, userId, sync)) hear(frame)

  const { listeners } = streamOf(world, userId)
  listeners.add(hear)
  const close = () => socket.close(1008, 'session over')
  closers.add(close)
  socket.on('close', () => {
    listeners.delete(hear)
    closers.delete(close)
  })
  world.later(LONGEST_CONNECTION, () => socket.close(1000, 'by ttl'))
}
