import {
  catchError,
  concat,
  defer,
  EMPTY,
  NEVER,
  Observable,
  repeat,
  retry,
  Subscription,
  share,
  switchMap,
  tap,
  timer,
} from 'rxjs'
import { api } from '@/api/rest'
import type { RealTimeFrame, Shard } from '@/api/rest/records'
import { errorForLog } from '@/core/errors'
import { webSocketScheme } from '@/core/hosts'
import { isRecord } from '@/core/is-record'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { createWebSocket } from '@/platform/web-socket'
import { followWebSocket } from '@/platform/web-socket-listener'
import { createEventSequence, type Way, wayFrom } from './event-sequence'
import type { WsEvent } from './events-adapter'
import { isPast } from './is-past'
import { socketDoubts$ } from './socket-doubts'

const POLL_PAUSE = 2000
const RECONNECTION_PAUSE = 5000
const MOST_ATTEMPTS = 5
const LONGEST_WAIT = 5000
const LONG_OUTAGE = 5 * 60_000

/** The event service has the API's domain. */
export const makeUrl = ({ key, shard }: Shard, token?: string) => {
  const host = api.host.replace('api.', '').replace('apu.', '')
  return `${webSocketScheme(host)}://rt${shard}.${host}/${key}${token ? `?sync=${token}` : ''}`
}

const frameIn = (text: string): RealTimeFrame | undefined => {
  try {
    const frame: unknown = JSON.parse(text)
    return isRecord(frame) ? frame : undefined
  } catch {
    return undefined
  }
}

const logFailedCatchUp = (error: unknown) =>
  Logger.log({
    service: LoggerServices.WebSocketConnection,
    message: LoggerMessages.WebSocketPollEventsError,
    payload: { error: JSON.stringify(errorForLog(error)) },
  })

/**
 * A user's events, each once and in order, for as long as somebody is subscribed. They come by a socket, and by polling
 * while none is open. `onLongOutage` is called when the server answers again after so long that events may be gone.
 */
export const webSocketConnection = (userId: string, onLongOutage: () => void) =>
  new Observable<WsEvent>((listener) => {
    const sequence = createEventSequence()
    /** What a new socket brings waits here until all that came before it is read. */
    let waiting: { frame: RealTimeFrame; way: Way }[] | undefined
    let lastAnswer = Date.now()
    let lastAttemptAtOnce = 0
    let attempts = 0
    let excludedShard: number | undefined
    let polling = Subscription.EMPTY

    const deliver = (frame: RealTimeFrame, way: Way) => {
      const event = sequence.accept(frame, way)
      if (event) listener.next(event)
    }

    const release = () => {
      const frames = waiting ?? []
      waiting = undefined
      for (const { frame, way } of frames) deliver(frame, way)

      const wasLong = isPast(lastAnswer, LONG_OUTAGE)
      lastAnswer = Date.now()
      if (wasLong && !listener.closed) onLongOutage()
    }

    const newestToken$ = api.events().get$().pipe(share())
    const read$ = defer(() => {
      const sync = sequence.readFrom
      return (sync ? api.events().get$({ sync }) : newestToken$).pipe(
        tap((frames) => {
          const way = wayFrom(sync)
          for (const frame of frames.filter(isRecord)) deliver(frame, way)
          sequence.caughtUp()
        }),
      )
    })

    const poll$ = read$.pipe(tap(release), retry({ delay: POLL_PAUSE }), repeat({ delay: POLL_PAUSE }))

    /** Without a token the first answer only tells from where to read. */
    const catchUp$ = defer(() => (sequence.readFrom ? read$ : concat(read$, read$))).pipe(
      tap({ error: logFailedCatchUp }),
      retry({ delay: RECONNECTION_PAUSE }),
    )

    const follow = (shard: Shard) =>
      new Observable<never>((connection) => {
        excludedShard = shard.shard
        const way = wayFrom(sequence.token)
        const socket = createWebSocket(makeUrl(shard, sequence.token), { 'user-agent': api.userAgent })

        const onOpen = () => {
          attempts = 0
          waiting ??= []
          sequence.opened()
          connection.add(catchUp$.subscribe({ complete: release }))
          polling.unsubscribe()
          connection.add(timer(LONGEST_WAIT).subscribe(release))
          connection.add(socketDoubts$(() => isPast(lastAnswer, LONG_OUTAGE)).subscribe(() => connection.complete()))
        }
        const onMessage = (text: string) => {
          const frame = frameIn(text)
          if (!frame) return
          if (waiting) waiting.push({ frame, way })
          else {
            lastAnswer = Date.now()
            deliver(frame, way)
          }
        }
        const onClose = (reason: string) => {
          if (reason === 'by ttl') attempts = 0
          connection.complete()
        }
        const onError = (message: unknown) => console.log('[ws] onerror', message)

        return followWebSocket(socket, { onOpen, onMessage, onError, onClose })
      })

    const attempt$ = defer(() => {
      attempts += 1
      if (polling.closed) polling = poll$.subscribe()
      if (attempts > MOST_ATTEMPTS) return NEVER
      const shard$ = api.shards(userId).get$(excludedShard ? { exclude: excludedShard } : undefined)
      return shard$.pipe(
        switchMap(follow),
        catchError(() => EMPTY), // a failed attempt, like a socket that doesn't open
      )
    })

    /** At once after a socket that was open, unless that is all the server does: open and close. */
    const pause = () => {
      if (attempts > 0 || !isPast(lastAttemptAtOnce, RECONNECTION_PAUSE)) return RECONNECTION_PAUSE
      lastAttemptAtOnce = Date.now()
      return 0
    }

    listener.add(attempt$.pipe(repeat({ delay: () => timer(pause()) })).subscribe())
    listener.add(() => polling.unsubscribe())
  })
