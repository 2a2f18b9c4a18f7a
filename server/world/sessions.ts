import { randomUUID } from 'node:crypto'
import { DAY, HOUR } from '@/core/utilities/duration'
import type { User } from './user'
import type { World } from './world'

const UNUSED_FOR = 180 * DAY

export const openSession = (world: World, userId: string): string => {
  const token = randomUUID()
  world.sessions.set(token, { userId, ends: Date.now() + UNUSED_FOR, closers: new Set() })
  return token
}

export const openPasswordResetSession = (world: World, userId: string): string => {
  const token = randomUUID()
  world.sessions.set(token, { userId, ends: Date.now() + HOUR, isForReset: true, closers: new Set() })
  return token
}

/** Returns the session token of an authorization header such as `Token token="…"`. */
export const parseSessionToken = (authorization: string | null): string | undefined =>
  /^Token token="([^"]*)"$/.exec(authorization ?? '')?.[1]

export const findUserBySession = (world: World, authorization: string | null): User | undefined => {
  const session = world.sessions.get(parseSessionToken(authorization) ?? '')
  if (!session || session.ends < Date.now()) return undefined
  if (!session.isForReset) session.ends = Date.now() + UNUSED_FOR
  return world.users.get(session.userId)
}

export const endSessions = (world: World, userId: string, except?: string) => {
  for (const [token, session] of world.sessions) {
    if (session.userId !== userId || token === except) continue
    world.sessions.delete(token)
    for (const close of session.closers) close()
  }
}
