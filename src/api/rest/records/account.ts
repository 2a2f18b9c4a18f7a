import { listOf, type Parser, parseAnything, parseNumber, parseString, responseParser } from '@/core/utilities/parsing'

export interface Identity {
  id: string
  email: string
  roles: string[]
}

/** For a sign-up through a provider, `email` is its scheme and token: "apple://…". */
export interface NewAccountCredentials {
  email: string
  password?: string
}

export type CredentialsChange = { email: string } | { password: string }

/** Opens one connection to the event service. */
export interface EventSocketServer {
  key: string
  shard: number
}

export const parseEventSocketServer = responseParser<EventSocketServer>({ key: parseString, shard: parseNumber })

/** Some senders write `type` and `details` in place of `label` and `payload`. */
export interface ServerEventFrame {
  label?: string
  type?: string
  payload?: unknown
  details?: unknown
  sync?: string
}

/** Each is looked at as it is delivered, like those of the socket. */
export const parseServerEventFrames = listOf(parseAnything) as Parser<ServerEventFrame[]>
