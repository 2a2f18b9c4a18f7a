import { filter, map, type Observable, Subject, Subscription } from 'rxjs'
import { createDispatcher, useCaseFailures$ } from '@/core/framework'
import { isRecord } from '@/core/utilities/is-record'
import { parseAnything, withDefault } from '@/core/utilities/parsing'
import { connectToServerEvents } from './connect-to-server-events'
import type { WsEvent } from './events-adapter'
import { eventPayloadParsers } from './payload-parsers'
import type { WsEventPayloads } from './payloads'
import type { WsEventType } from './ws-event-type'

export interface EventsInbox {
  /** Emits the server events for the signed-in user. New subscribers don't get earlier events. */
  events$: Observable<WsEvent>
  /** Emits at the end of a long outage. Events may be lost, so fetch important data again. */
  longOutages$: Observable<void>
  start: (userId: string) => void
  stop: () => void
}

const { dispatcher: events$, dispatch: publish } = createDispatcher()
const longOutages$ = new Subject<void>()
let connection = Subscription.EMPTY

/** Returns the parser for an event's payload. If the type of the event is unknown, the payload isn't checked. */
const readerOf = (type: string) =>
  type in eventPayloadParsers ? eventPayloadParsers[type as WsEventType] : parseAnything

const publishUsable = ({ type, payload }: WsEvent) => {
  const read = withDefault(undefined, readerOf(type))(payload ?? {})
  if (read === undefined) useCaseFailures$.next({ type: `events.${type}`, error: new Error('Unusable event') })
  else publish({ type, payload: read })
}

export const wsEvents: EventsInbox = {
  events$,
  longOutages$: longOutages$.asObservable(),

  start(userId) {
    wsEvents.stop()
    connection = connectToServerEvents(userId, () => longOutages$.next()).subscribe(publishUsable)
  },

  stop() {
    connection.unsubscribe()
  },
}

/** Emits the payloads of one type of event: `serverEvents$(WsEventType.CoinsChanged).subscribe(({ balance }) => …)`. */
export const serverEvents$ = <Type extends WsEventType>(type: Type): Observable<WsEventPayloads[Type]> =>
  events$.ofType<WsEventPayloads[Type]>(type).pipe(
    map(({ payload }) => payload),
    filter<WsEventPayloads[Type]>((payload) => isRecord(payload)),
  )
