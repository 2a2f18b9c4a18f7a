import { listOf, type Parser, parseAnything, parseNumber, parseString, responseParser } from '@/core/utilities/parsing'

export interface Identity {
  id: string
  email: string
  roles: string[]
}

/**
 * The credentials of a new account. If the user signs up through a provider such as Apple, `email` is
 * "apple://{token}".
 */
export interface NewAccountCredentials {
  email: string
  password?: string
}

export type CredentialsChange = { email: string } | { password: string }

/** One of the servers that send server events. The phone opens a socket with `key`, which works only once. */
export interface EventSocketServer {
  key: string
  shard: number
}

export const parseEventSocketServer = responseParser<EventSocketServer>({ key: parseString, shard: parseNumber })

/** A server event as the server sends it. Some events have `type` and `details` in place of `label` and `payload`. */
export interface ServerEventFrame {
  label?: string
  type?: string
  payload?: unknown
  details?: unknown
  /**
   * The sync token: the event's time in ms. It also serves as the event's position, because newer events of the user
   * have a higher number.
   */
  sync?: string
}

/** Parses the server events in the response to a poll. Each event is checked later, when it is delivered. */
export const parseServerEventFrames = listOf(parseAnything) as Parser<ServerEventFrame[]>
