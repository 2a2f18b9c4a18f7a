import { MINUTE } from '@/core/utilities/duration'
import type { World } from './world'
import type { EventStream, ServerEventFrame } from './world-types'

const KEPT_FOR = 15 * MINUTE

export const getEventStream = (world: World, userId: string): EventStream => {
  const known = world.streams.get(userId)
  if (known) return known
  const stream = { frames: [], lastSync: Date.now(), listeners: new Set<(frame: ServerEventFrame) => void>() }
  world.streams.set(userId, stream)
  return stream
}

export const sendServerEvent = (world: World, userId: string, label: string, payload: unknown) => {
  const stream = getEventStream(world, userId)
  const now = Date.now()
  stream.lastSync = Math.max(now, stream.lastSync + 1)
  // Copies the payload, because the caller may change it later.
  const frame = { label, payload: structuredClone(payload), sync: String(stream.lastSync) }
  stream.frames = [...stream.frames.filter(({ sync }) => Number(sync) > now - KEPT_FOR), frame]
  for (const hear of stream.listeners) hear(frame)
}

/** Returns the server events after a `sync` token. Without a token, returns one empty event with the newest token. */
export const getServerEventsAfter = (world: World, userId: string, sync?: string | null): ServerEventFrame[] => {
  const { frames, lastSync } = getEventStream(world, userId)
  if (!sync) return [{ sync: String(lastSync) }]
  return frames.filter((frame) => Number(frame.sync) > Number(sync) && Number(frame.sync) > Date.now() - KEPT_FOR)
}
