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
/** Time for a second poll, should the first one fail. */
const LONGEST_PREPARATION = 3000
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
 * Brings what polls, catching up and sockets tell into one order. `onLongOutage` is called when the server answers
 * again after so long that events may be gone.
 */
export const createEventReader = (listener: Subscriber<WsEvent>, onLongOutage: () => void) => {
  const start = Date.now()
  /** Other data is read meanwhile: what happens after that is told here, however late the first answer comes. */
  const sequence = createEventSequence(() => String(getServerDate() - (Date.now() - start)))
  /** What a new socket brings waits here until all that came before it is read. */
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

  /** What is read at the start has most likely failed, too, and nobody knows when the last answer before it came. */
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
    /** The newest token seen. */
    get token() {
      return sequence.token
    },
    /** A socket should know from where to go on, but not wait for it for long. */
    isReady$: defer(() => (sequence.token ? of(undefined) : race(polled$, timer(LONGEST_PREPARATION)))),

    /** Nothing has been heard for so long that a socket may be dead. */
    isQuiet,

    poll$: read$.pipe(
      tap(() => polled$.next()),
      retry({ delay: retryPoll }),
      repeat({ delay: POLL_PAUSE }),
    ),

    /** To be followed as long as a new socket is open: first comes what happened before. */
    beginSocket() {
      serverReachable$.next()
      sequence.opened()
      waiting ??= []
      const catchingUp = read$.pipe(retry({ delay: tryAgain })).subscribe()
      catchingUp.add(timer(LONGEST_WAIT).subscribe(release))
      return catchingUp
    },

    /**
     * Emits when an open socket has missed something: networks drop connections without a word. Only whoever looks at the
     * application waits for news.
     */
    deafness$: isInForeground$.pipe(
      switchMap((isInFront) => (isInFront ? interval(CHECK_PAUSE) : EMPTY)),
      filter(() => hasTimePassed(lastAnswer, CHECK_PAUSE / 2)),
      exhaustMap(bringsNews),
    ),

    hear(frame: ServerEventFrame, way: EventChannel) {
      if (waiting) {
        waiting.push({ frame, way })
        return
      }
      lastAnswer = Date.now()
      deliver(frame, way)
    },
  }
}
