import { randomUUID } from 'node:crypto'
import type { BenefitPackage } from '../catalogues/shop'
import type { User } from './user'
import type { EventStream, Group, OneToOneChat, PushData } from './world-types'

export interface Session {
  userId: string
  /** When the session ends, in ms since 1970. */
  ends: number
  /**
   * Whether this session belongs to a link for a new password. Such a session ends after an hour, even if it is in use.
   */
  isForReset?: boolean
  /** Functions that close the sockets of this session. */
  closers: Set<() => void>
}

export interface Mail {
  to: string
  subject: string
  link: string
}

export interface StoredFile {
  mediaType: string
  bytes: Uint8Array<ArrayBuffer>
}

interface DeviceCall {
  method: string
  userId: string
  params: Record<string, unknown>
}

/** The data of the stand-in server. It exists only in memory, and tests may change it. */
export interface World {
  /** The server's host and port, such as "localhost:4000". Each service has a subdomain, such as "api.localhost". */
  domain: string
  /**
   * Whether invented people react to the user. The console then also shows e-mails, so that you can try everything
   * alone.
   */
  isLively: boolean
  users: Map<string, User>
  sessions: Map<string, Session>
  /** All uploaded files, by path. */
  files: Map<string, StoredFile>
  dialogs: Map<string, OneToOneChat>
  groups: Map<string, Group>
  streams: Map<string, EventStream>
  /** Functions that send an event to a user's open group-chat sockets, by user id. */
  groupListeners: Map<string, Set<(event: object) => void>>
  /** The session that each group-chat token belongs to. */
  groupChatTokens: Map<string, Session>
  /** The keys with which clients open the socket for server events. Each key is valid for one connection. */
  socketKeys: Map<string, { session: string; ends: number }>
  /** The e-mail addresses that users have to confirm, by the token in the confirmation link. */
  confirmations: Map<string, { userId: string; email: string }>
  deviceTokens: Map<string, string | null>
  mails: Mail[]
  /** Changed fields of shop packages, by package id. Only tests change them. */
  offers: Map<string, Partial<BenefitPackage>>
  charity: { amount: number; nextAmount: number; usersCount: number }
  /** The received analytics events, oldest first. `event` is the last part of the request's path. */
  annals: { event: string; userId?: string; fields: unknown }[]
  mediaViews: unknown[]
  /** The received reports about users and group messages. */
  reports: { userId: string; report: unknown }[]
  logs: unknown[]
  /** The application's remote settings, as JSON texts. */
  remoteSettings: Record<string, string>
  /** The received calls to the device-token service. */
  deviceCalls: DeviceCall[]
  /** All pushes that the server has sent, oldest first. */
  pushes: { userId: string; data: PushData }[]
  /** Functions that send a push to the open pages, by push address. */
  phones: Map<string, Set<(data: PushData) => void>>
  nextUserId: number
  nextMessageId: number
  /** Runs `work` after this time, unless the server closes earlier. */
  later(milliseconds: number, work: () => void): void
  close(): void
}

export const createWorld = (domain: string): World => {
  const timers = new Set<NodeJS.Timeout>()
  return {
    domain,
    isLively: false,
    users: new Map(),
    sessions: new Map(),
    files: new Map(),
    dialogs: new Map(),
    groups: new Map(),
    streams: new Map(),
    groupListeners: new Map(),
    groupChatTokens: new Map(),
    socketKeys: new Map(),
    confirmations: new Map(),
    deviceTokens: new Map(),
    mails: [],
    offers: new Map(),
    charity: { amount: 1204.35, nextAmount: 5000, usersCount: 311 },
    annals: [],
    mediaViews: [],
    reports: [],
    logs: [],
    remoteSettings: {},
    deviceCalls: [],
    pushes: [],
    phones: new Map(),
    nextUserId: 20_000_100_000,
    nextMessageId: 100_000,
    later: (milliseconds, work) => {
      const timer = setTimeout(() => {
        timers.delete(timer)
        work()
      }, milliseconds)
      timers.add(timer)
    },
    close: () => {
      for (const timer of timers) clearTimeout(timer)
    },
  }
}

/** Returns a random name for a file, key or token. It has only letters and digits. */
export const createRandomName = () => randomUUID().replaceAll('-', '')

export const getServiceUrl = (world: World, service: string, path: string) => `http://${service}.${world.domain}${path}`

export const getHostUrls = (world: World) => ({
  api: getServiceUrl(world, 'api', ''),
  resources: getServiceUrl(world, 'resources', ''),
})
