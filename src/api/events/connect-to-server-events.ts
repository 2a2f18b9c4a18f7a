import {
  catchError,
  defer,
  delayWhen,
  EMPTY,
  map,
  NEVER,
  Observable,
  repeat,
  Subscription,
  startWith,
  switchAll,
  switchMap,
  timer,
} from 'rxjs'
import { api } from '@/api/rest'
import type { EventSocketServer } from '@/api/rest/records'
import { getWebSocketScheme } from '@/core/hosts'
import { deadSocketFound$ } from '@/core/network-changed'
import { hasTimePassed } from '@/core/utilities/has-time-passed'
import { isRecord } from '@/core/utilities/is-record'
import { parseIfJson } from '@/core/utilities/parse-if-json'
import { createWebSocket } from '@/platform/network/web-socket'
import { subscribeToWebSocket } from '@/platform/network/web-socket-listener'
import { createEventReader } from './event-reader'
import { createEventChannel } from './event-sequence'
import type { WsEvent } from './events-adapter'
import { reconnectNeeded$ } from './reconnect-needed'

const RECONNECTION_PAUSE = 5000
const MOST_ATTEMPTS = 5

/** The event service has the API's domain. */
const makeUrl = ({ key, shard }: EventSocketServer, token?: string) => {
  const host = api.host.replace('api.', '').replace('apu.', '')
  return `${getWebSocketScheme(host)}://rt${shard}.${host}/${key}${token ? `?sync=${token}` : ''}`
}

/**
 * A user's events, each once and in order, for as long as somebody is subscribed. They come by a socket, and by polling
 * while none is open.
 */
export const connectToServerEvents = (userId: string, onLongOutage: () => void) =>
  new Observable<WsEvent>((listener) => {
    const reader = createEventReader(listener, onLongOutage)
    let polling = Subscription.EMPTY
    let attempts = 0
    let lastAttemptAtOnce = 0
    let excludedShard: number | undefined

    /** Ends when the socket does. */
    const follow = (shard: EventSocketServer) =>
      new Observable<never>((connection) => {
        const end = () => connection.complete()
        const replaceSockets = () => {
          end()
          deadSocketFound$.next()
        }
        const { token } = reader
        const way = createEventChannel(token)
        excludedShard = shard.shard

        return subscribeToWebSocket(createWebSocket(makeUrl(shard, token), { 'user-agent': api.userAgent }), {
          onOpen: () => {
            attempts = 0
            if (!token && reader.token) return end() // its address should have said from where to go on
            connection.add(reader.beginSocket())
            connection.add(reader.deafness$.subscribe(replaceSockets))
            polling.unsubscribe()
          },
          onMessage: (text) => {
            const frame: unknown = parseIfJson(text)
            if (isRecord(frame)) reader.hear(frame, way)
          },
          onError: (message) => console.log('[ws] onerror', message),
          onClose: (reason) => {
            if (reason === 'by ttl') attempts = 0
            end()
          },
        })
      })

    const attempt$ = defer(() => {
      attempts += 1
      if (polling.closed) polling = reader.poll$.subscribe()
      if (attempts > MOST_ATTEMPTS) return NEVER
      const shard$ = api.shards(userId).get$(excludedShard ? { exclude: excludedShard } : undefined)
      return shard$.pipe(
        delayWhen(() => reader.isReady$),
        switchMap(follow),
        catchError(() => EMPTY), // a failed attempt, like a socket that doesn't open
      )
    })

    /** At once after a socket that was open, unless that is all the server does: open and close. */
    const pause = () => {
      if (attempts > 0 || !hasTimePassed(lastAttemptAtOnce, RECONNECTION_PAUSE)) return RECONNECTION_PAUSE
      lastAttemptAtOnce = Date.now()
      return 0
    }

    const attempts$ = attempt$.pipe(repeat({ delay: () => timer(pause()) }))

    /** Sockets and requests of a network that is gone may hang, and what was given up there may succeed here. */
    const attemptsAnew$ = defer(() => {
      attempts = 0
      polling.unsubscribe()
      polling = reader.poll$.subscribe()
      return timer(pause()).pipe(switchMap(() => attempts$))
    })
    const isDoubtful = () => attempts > 0 || reader.isQuiet()

    listener.add(() => polling.unsubscribe())
    listener.add(
      reconnectNeeded$(isDoubtful)
        .pipe(
          map(() => attemptsAnew$),
          startWith(attempts$),
          switchAll(),
        )
        .subscribe(),
    )
  })
