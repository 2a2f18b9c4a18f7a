import { randomUUID } from 'node:crypto'
import type { BenefitPackage } from '../catalogues/shop'
import type { User } from './user'
import type { EventStream, Group, OneToOneChat, PushData } from './world-types'

export interface Session {
  userId: string
  /** Milliseconds since 1970. */
  ends: number
  /** Opened by a link in a mail: it ends at its time, however much it is used. */
  isForReset?: boolean
  /** Close the sockets that were opened with it. */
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

/** All that the back end knows, in memory: tests read and change it as they like. */
export interface World {
  /** "localhost:4000": the services are found below it. */
  domain: string
  /** Somebody tries the application by hand: people like back and answer on their own, and mails are printed. */
  isLively: boolean
  users: Map<string, User>
  sessions: Map<string, Session>
  /** Every uploaded file by its path. */
  files: Map<string, StoredFile>
  dialogs: Map<string, OneToOneChat>
  groups: Map<string, Group>
  streams: Map<string, EventStream>
  /** Open connections to the group chats, by user id. */
  groupListeners: Map<string, Set<(event: object) => void>>
  /** The session that got each token for the group chats. */
  groupChatTokens: Map<string, Session>
  /** Keys for one connection of the event socket. */
  socketKeys: Map<string, { session: string; ends: number }>
  /** Tokens of confirmation mails, with the address that they confirm. */
  confirmations: Map<string, { userId: string; email: string }>
  deviceTokens: Map<string, string | null>
  mails: Mail[]
  /** What is different about single offers of the shop, by package id. */
  offers: Map<string, Partial<BenefitPackage>>
  charity: { amount: number; nextAmount: number; usersCount: number }
  /** What arrived at /annals, in order. `event` is the last part of the path. */
  annals: { event: string; userId?: string; fields: unknown }[]
  mediaViews: unknown[]
  /** Reported users and group messages. */
  reports: { userId: string; report: unknown }[]
  logs: unknown[]
  /** Served to browsers: key → JSON text. */
  remoteSettings: Record<string, string>
  /** Calls to the device-token service. */
  deviceCalls: DeviceCall[]
  /** Pushes that phones would have got. */
  pushes: { userId: string; data: PushData }[]
  /** Who hears of them, by push address. */
  phones: Map<string, Set<(data: PushData) => void>>
  nextUserId: number
  nextMessageId: number
  /** Runs something after a moment, unless the back end is closed by then. */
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

/** Base names, hashes and keys: letters and digits only. */
export const createRandomName = () => randomUUID().replaceAll('-', '')

export const getServiceUrl = (world: World, service: string, path: string) => `http://${service}.${world.domain}${path}`

export const getHostUrls = (world: World) => ({
  api: getServiceUrl(world, 'api', ''),
  resources: getServiceUrl(world, 'resources', ''),
})
