import type { WebSocket } from 'ws'
import { HOUR } from '@/core/utilities/duration'
import { type Frame, framesAfter, streamOf } from '../world/frames'
import type { World } from '../world/world'

const LONGEST_CONNECTION = HOUR

/** The user whose key this is. Each key opens one connection. */
export const redeemKey = (world: World, key: string): string | undefined => {
  const found = world.socketKeys.get(key)
  world.socketKeys.delete(key)
  return found && found.ends > Date.now() ? found.userId : undefined
}

/** Sends what came after the token, then everything new. */
export const followEvents = (world: World, userId: string, socket: WebSocket, sync?: string) => {
  const hear = (frame: Frame) => socket.send(JSON.stringify(frame))
  if (sync) for (const frame of framesAfter(world, userId, sync)) hear(frame)

  const { listeners } = streamOf(world, userId)
  listeners.add(hear)
  socket.on('close', () => listeners.delete(hear))
  world.later(LONGEST_CONNECTION, () => socket.close(1000, 'by ttl'))
}
