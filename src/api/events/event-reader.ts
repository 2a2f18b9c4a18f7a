import {
  catchError,
  defer,
  EMPTY,
  exhaustMap,
  filter,
  interval,
  of,
  race,
  repeat,
  retry,
  Subject,
  type Subscriber,
  switchMap,
  tap,
  timer,
} from 'rxjs'
import { api } from '@/api/rest'
import type { ServerEventFrame } from '@/api/rest/records'
import { errorText } from '@/core/errors'
import { isInForeground$ } from '@/core/foreground'
import { Logger, LoggerMessages, LoggerServices } from '@/core/logger'
import { serverReachable$ } from '@/core/retries'
import { getServerDate } from '@/core/server-time'
import { hasTimePassed } from '@/core/utilities/has-time-passed'
import { isRecord } from '@/core/utilities/is-record'
import { createEventChannel, createEventSequence, type EventChannel } from './event-sequence'
import type { WsEvent } from './events-adapter'

const POLL_PAUSE = 2000
/**
 * In ms. The first socket waits at most this long for a poll. The poll returns the sync token from which the socket
 * continues.
 */
const LONGEST_PREPARATION = 3000
/** In ms. Events from a new socket wait at most this long until earlier events are fetched. */
const LONGEST_WAIT = 5000
const LONG_OUTAGE = 5 * 60_000
const CHECK_PAUSE = 60_000

const logFailedCatchUp = (error: unknown) =>
  Logger.log({
    service: LoggerServices.WebSocketConnection,
    message: LoggerMessages.WebSocketPollEventsError,
    payload: { error: errorText(error) },
  })

const tryAgain = (error: unknown, failures: number) => {
  if (failures === 1) logFailedCatchUp(error)
  return timer(POLL_PAUSE * failures)
}

/**
 * Merges the server events from polls and sockets into one sequence. Calls `onLongOutage` after a long outage, because
 * events may be lost.
 */
export const createEventReader = (listener: Subscriber<WsEvent>, onLongOutage: () => void) => {
  const start = Date.now()
  /**
   * The sequence begins when this reader is created, in the server's time. The models fetch their data after this
   * moment, so they need all later events.
   */
  const sequence = createEventSequence(() => String(getServerDate() - (Date.now() - start)))
  /** Events from a new socket that wait until earlier events are fetched. Undefined if events don't have to wait. */
  let waiting: { frame: ServerEventFrame; way: EventChannel }[] | undefined
  let lastAnswer = Date.now()
  let isOutOfReach = false
  let deliveries = 0

  const isQuiet = () => hasTimePassed(lastAnswer, LONG_OUTAGE)

  const deliver = (frame: ServerEventFrame, way: EventChannel) => {
    const event = sequence.accept(frame, way)
    if (!event) return
    deliveries += 1
    listener.next(event)
  }

  const release = () => {
    const frames = waiting ?? []
    waiting = undefined
    for (const { frame, way } of frames) deliver(frame, way)

    const wasQuiet = isQuiet()
    lastAnswer = Date.now()
    if (wasQuiet && !listener.closed) onLongOutage()
  }

  const read$ = defer(() => {
    const sync = sequence.readFrom
    return api
      .events()
      .get$(sync ? { sync } : undefined)
      .pipe(
        tap((frames) => {
          const way = createEventChannel(sync)
          for (const frame of frames.filter(isRecord)) deliver(frame, way)
          sequence.caughtUp(sync)
          release()
          if (isOutOfReach) serverReachable$.next()
          isOutOfReach = false
        }),
      )
  })
  const polled$ = new Subject<void>()

  /**
   * Plans the next poll after a failed one. If no poll has succeeded yet, the models' first requests have probably
   * failed, too. `lastAnswer = 0` simulates a long outage, so that the models fetch their data again.
   */
  const retryPoll = () => {
    if (!sequence.token) lastAnswer = 0
    isOutOfReach = true
    return timer(POLL_PAUSE)
  }

  const bringsNews = () => {
    const before = deliveries
    return read$.pipe(
      filter(() => deliveries > before),
      catchError(() => EMPTY),
    )
  }

  return {
    /**
     * The newest sync token. A new socket continues from this position. Undefined until the server has sent a sync
     * token.
     */
    get token() {
      return sequence.token
    },
    /** Emits when a socket may open. The socket needs a sync token, but waits for it at most `LONGEST_PREPARATION`. */
    isReady$: defer(() => (sequence.token ? of(undefined) : race(polled$, timer(LONGEST_PREPARATION)))),

    /** Whether the server has sent nothing for so long that the socket may be dead. */
    isQuiet,

    poll$: read$.pipe(
      tap(() => polled$.next()),
      retry({ delay: retryPoll }),
      repeat({ delay: POLL_PAUSE }),
    ),

    /**
     * Call this when a socket opens. Fetches the events that the socket has missed. Unsubscribe from the result when
     * the socket closes.
     */
    beginSocket() {
      serverReachable$.next()
      sequence.opened()
      waiting ??= []
      const catchingUp = read$.pipe(retry({ delay: tryAgain })).subscribe()
      catchingUp.add(timer(LONGEST_WAIT).subscribe(release))
      return catchingUp
    },

    /**
     * Emits if a poll finds events that the open socket hasn't delivered. The socket may be dead in this case, because
     * networks may drop a connection without closing it.
     */
    missedEvents$: isInForeground$.pipe(
      switchMap((isInForeground) => (isInForeground ? interval(CHECK_PAUSE) : EMPTY)),
      filter(() => hasTimePassed(lastAnswer, CHECK_PAUSE / 2)),
      exhaustMap(bringsNews),
    ),

    receive(frame: ServerEventFrame, way: EventChannel) {
      if (waiting) {
        waiting.push({ frame, way })
        return
      }
      lastAnswer = Date.now()
      deliver(frame, way)
    },
  }
}
