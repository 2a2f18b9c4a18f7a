import { BehaviorSubject, Observable, Subject } from 'rxjs'

interface Request {
  line: string
  answer: (answer: unknown) => void
  fail: () => void
}

/** Everything that was asked, and what still waits for an answer: a test gives it. */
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

export const rest = {
  api: {
    host: 'api.example.org',
    userAgent: 'Tovra/1.0.0',
    events: () => ({ get$: (query = {}) => asks(`events ${JSON.stringify(query)}`) }),
    shards: () => ({ get$: (query = {}) => asks(`shards ${JSON.stringify(query)}`) }),
  },
}

export const platform = {
  createWebSocket: (address: string) => {
    const socket = { close: () => {} } as WebSocket
    lines.push(address)
    sockets.push(socket)
    return socket
  },
}

export const connectionType$ = new Subject<string>()
export const network = { NetInfo: { connectionType$ } }
export const active$ = new BehaviorSubject(false)
export const session = { Session: { active$ } }

export const newLines = () => lines.splice(0)
export const openRequests = () => [...waiting]
export const request = (start: string) => {
  const found = openRequests().find(({ line }) => line.startsWith(start))
  if (!found) throw new Error(`Nobody waits for ${start}`)
  return found
}

/** What the newest socket hears. */
export const open = () => sockets.at(-1)?.onopen?.(new Event('open'))
export const close = (reason = '') => sockets.at(-1)?.onclose?.(new CloseEvent('close', { reason }))
export const say = (text: string) => sockets.at(-1)?.onmessage?.(new MessageEvent('message', { data: text }))
export const send = (...frames: object[]) => {
  for (const frame of frames) say(JSON.stringify(frame))
}

export const frame = (sync: number) => ({ label: 'number', payload: sync, sync: String(sync) })

/** Lets a connection that has just been started open; the newest token is 100. */
export const accept = () => {
  request('events').answer([{ sync: '100' }])
  request('shards').answer({ key: 'key', shard: 3 })
  open()
  request('events').answer([])
  newLines()
}
