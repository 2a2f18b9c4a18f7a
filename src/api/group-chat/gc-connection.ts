import { BehaviorSubject, first, type Observable, pairwise, Subject, Subscription } from 'rxjs'
import { getCurrentHost } from '@/core/configuration'
import { isInForeground$ } from '@/core/foreground'
import { getWebSocketScheme } from '@/core/hosts'
import { isRecord } from '@/core/utilities/is-record'
import { randomUUID } from '@/platform/device/random-uuid'
import { type GCEventFrame, JSONRPCClient, type JSONRPCMethods } from './json-rpc'
import { openReconnectingSocket } from './reconnecting-web-socket'

const isOnline$ = new BehaviorSubject(false)
const isAuthorized$ = new BehaviorSubject(false)
const events$ = new Subject<GCEventFrame>()

let client: JSONRPCClient | undefined

const address = () => {
  const host = getCurrentHost('groupChats')
  return `${getWebSocketScheme(host)}://${host}`
}

const isEvent = (record: Record<string, unknown>): record is Record<string, unknown> & GCEventFrame =>
  record.method === 'event' && isRecord(record.params)

/** The client, once the flag is set; a failure when the connection ends before. */
const clientWhen = (flag$: Observable<boolean>) =>
  new Promise<JSONRPCClient>((resolve, reject) => {
    const current = client
    const fail = () => reject(new Error('JSON-RPC client not initialized'))
    if (!current) return fail()
    const waiting = flag$.pipe(first(Boolean)).subscribe(() => resolve(current))
    waiting.add(fail) // too late to matter once the flag was set
    GCConnection.disposeBag.add(waiting)
  })

/** The group-chat service's socket, for the signed-in user. It rests while the application is in the background. */
export const GCConnection = {
  disposeBag: new Subscription(),

  get isOnline() {
    return isOnline$.value
  },
  get isAuthorized() {
    return isAuthorized$.value
  },
  isOnline$: isOnline$.asObservable(),
  /** Whether the sign-in on this socket has succeeded since it opened. */
  isAuthorized$: isAuthorized$.asObservable(),
  events$: events$.asObservable(),

  start() {
    const disposeBag = new Subscription()
    const lose = () => {
      isOnline$.next(false)
      isAuthorized$.next(false)
      current.rejectAllPendingRequests('Connection closed') // their answers can't arrive any more
    }
    let heardAt = 0
    const onMessage = (text: string) => {
      heardAt = Date.now()
      try {
        const record: unknown = JSON.parse(text)
        if (!isRecord(record)) return
        if (isEvent(record)) events$.next(record)
        else current.receive({ ...record, id: String(record.id) })
      } catch (error) {
        console.log('[GC] parse message error', error)
      }
    }
    const socket = openReconnectingSocket(address(), { onOpen: () => isOnline$.next(true), onMessage, onClose: lose })
    const current = new JSONRPCClient({
      send: (request) => socket.send(JSON.stringify(request)),
      createId: randomUUID,
      onTimeout: (sentAt) => {
        if (heardAt < sentAt) socket.renew()
      },
    })

    const pause = () => {
      socket.close()
      lose()
    }
    disposeBag.add(
      isInForeground$.pipe(pairwise()).subscribe(([wasActive, isActive]) => {
        if (!wasActive && isActive) GCConnection.restart()
        if (wasActive && !isActive) pause()
      }),
    )
    disposeBag.add(pause)
    client = current
    GCConnection.disposeBag = disposeBag
  },

  stop() {
    client = undefined
    GCConnection.disposeBag.unsubscribe()
  },

  restart() {
    GCConnection.stop()
    GCConnection.start()
  },

  /** Signs in on the socket as soon as it is open. Then the requests go out that have waited for it. */
  async authorize<Result>(method: JSONRPCMethods, params: object) {
    const current = await clientWhen(isOnline$)
    const setAuthorized = (isAuthorized: boolean) => {
      if (current === client) isAuthorized$.next(isAuthorized)
    }
    try {
      const result = await current.request<Result>(method, params)
      setAuthorized(true)
      return result
    } catch (error) {
      setAuthorized(false)
      throw error
    }
  },

  /** Sends a request as soon as the user is signed in on the socket. */
  async request<Result>(method: JSONRPCMethods, params: object) {
    const current = await clientWhen(isAuthorized$)
    return current.request<Result>(method, params)
  },
}
