import { BehaviorSubject, Observable, Subject } from 'rxjs'

interface Request {
  line: string
  answer: (answer: unknown) => void
  fail: () => void
}

/** `lines` logs the requests and the URLs of sockets. `waiting` contains the requests that have no response yet. */
const lines: string[] = []
const waiting = new Set<Request>()
const sockets: WebSocket[] = []

const asks = (line: string) =>
  new Observable((caller) => {
    const answer = (value: unknown) => {
      caller.next(value)
      caller.complete()
    }
    const request = { line, answer, fail: () => caller.error(new Error('no answer')) }
    lines.push(line)
    waiting.add(request)
    return () => waiting.delete(request)
  })

export const restMock = {
  api: {
    host: 'api.example.org',
    userAgent: 'Tovra/1.0.0',
    events: () => ({ get$: (query = {}) => asks(`events ${JSON.stringify(query)}`) }),
    shards: () => ({ get$: (query = {}) => asks(`shards ${JSON.stringify(query)}`) }),
  },
}

export const webSocketMock = {
  createWebSocket: (address: string) => {
    const socket = { close: () => {} } as WebSocket
    lines.push(address)
    sockets.push(socket)
    return socket
  },
}

export const connectionType$ = new Subject<string>()
export const netInfoMock = { NetInfo: { connectionType$ } }
export const isAppActive$ = new BehaviorSubject(false)
export const sessionMock = { Session: { active$: isAppActive$ } }

export const getNewLogLines = () => lines.splice(0)
export const getPendingRequests = () => [...waiting]
export const findPendingRequest = (start: string) => {
  const found = getPendingRequests().find(({ line }) => line.startsWith(start))
  if (!found) throw new Error(`No pending request begins with "${start}"`)
  return found
}

/** These functions simulate events of the newest socket. */
export const openSocket = () => sockets.at(-1)?.onopen?.(new Event('open'))
export const closeSocket = (reason = '') => sockets.at(-1)?.onclose?.(new CloseEvent('close', { reason }))
export const sendSocketText = (text: string) => sockets.at(-1)?.onmessage?.(new MessageEvent('message', { data: text }))
export const sendSocketFrames = (...frames: object[]) => {
  for (const frame of frames) sendSocketText(JSON.stringify(frame))
}

export const createEventFrame = (sync: number) => ({ label: 'number', payload: sync, sync: String(sync) })

/**
 * Call this after `wsEvents.start`. Responds to the requests, and opens the socket. The newest sync token is then 100.
 */
export const acceptConnection = () => {
  findPendingRequest('events').answer([{ sync: '100' }])
  findPendingRequest('shards').answer({ key: 'key', shard: 3 })
  openSocket()
  findPendingRequest('events').answer([])
  getNewLogLines()
}
