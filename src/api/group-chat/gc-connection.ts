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

/** Resolves with the JSON-RPC client when `flag$` emits true. Rejects if `GCConnection` isn't started. */
const clientWhen = (flag$: Observable<boolean>) =>
  new Promise<JSONRPCClient>((resolve, reject) => {
    const current = client
    const fail = () => reject(new Error('JSON-RPC client not initialized'))
    if (!current) return fail()
    const waiting = flag$.pipe(first(Boolean)).subscribe(() => resolve(current))
    waiting.add(fail) // rejects if the connection is stopped before `flag$` emits true
    GCConnection.disposeBag.add(waiting)
  })

/**
 * The signed-in user's socket to the group-chat service. The socket closes when the application goes to the background,
 * and opens again when the application returns.
 */
export const GCConnection = {
  disposeBag: new Subscription(),

  get isOnline() {
    return isOnline$.value
  },
  get isAuthorized() {
    return isAuthorized$.value
  },
  isOnline$: isOnline$.asObservable(),
  /** Emits whether the user is signed in to the group-chat service. */
  isAuthorized$: isAuthorized$.asObservable(),
  events$: events$.asObservable(),

  start() {
    const disposeBag = new Subscription()
    const lose = () => {
      isOnline$.next(false)
      isAuthorized$.next(false)
      // Ends the pending requests at once, because their responses can't arrive any more.
      current.rejectAllPendingRequests('Connection closed')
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
        // Reconnects if no message has arrived since the request was sent, because the socket may be dead.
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

  /**
   * Signs the user in to the group-chat service as soon as the socket is open. After that, waiting requests are sent.
   */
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

  /** Sends a request as soon as the user is signed in to the group-chat service. */
  async request<Result>(method: JSONRPCMethods, params: object) {
    const current = await clientWhen(isAuthorized$)
    return current.request<Result>(method, params)
  },
}
