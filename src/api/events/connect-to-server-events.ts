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

/**
 * Returns the URL for a socket, on the same domain as the API. For "api.example.org" and shard 3, the host is
 * "rt3.example.org".
 */
const makeUrl = ({ key, shard }: EventSocketServer, token?: string) => {
  const host = api.host.replace('api.', '').replace('apu.', '')
  return `${getWebSocketScheme(host)}://rt${shard}.${host}/${key}${token ? `?sync=${token}` : ''}`
}

/**
 * Emits the user's server events, without repeated and outdated ones. Receives the events through a socket. While no
 * socket is open, it fetches them every few seconds.
 */
export const connectToServerEvents = (userId: string, onLongOutage: () => void) =>
  new Observable<WsEvent>((listener) => {
    const reader = createEventReader(listener, onLongOutage)
    let polling = Subscription.EMPTY
    let attempts = 0
    let lastAttemptAtOnce = 0
    let excludedShard: number | undefined

    /** Opens a socket. Completes when the socket closes, or has to be replaced. */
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
            if (!token && reader.token) return end() // reconnects, because a sync token has arrived meanwhile
            connection.add(reader.beginSocket())
            connection.add(reader.missedEvents$.subscribe(replaceSockets))
            polling.unsubscribe()
          },
          onMessage: (text) => {
            const frame: unknown = parseIfJson(text)
            if (isRecord(frame)) reader.receive(frame, way)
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
        catchError(() => EMPTY), // completes after a failed request, so that the next attempt begins
      )
    })

    /**
     * Returns the pause before the next attempt, in ms. If an open socket has closed, the next attempt begins at once.
     * If this happens again within `RECONNECTION_PAUSE`, there is a pause, because the server may be failing.
     */
    const pause = () => {
      if (attempts > 0 || !hasTimePassed(lastAttemptAtOnce, RECONNECTION_PAUSE)) return RECONNECTION_PAUSE
      lastAttemptAtOnce = Date.now()
      return 0
    }

    const attempts$ = attempt$.pipe(repeat({ delay: () => timer(pause()) }))

    /**
     * Cancels the current attempt, and starts again with the first one. After a change of the network, old requests may
     * never get a response.
     */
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
