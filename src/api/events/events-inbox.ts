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
  /** Everything that happens to the signed-in user. Nothing is repeated for those who come late. */
  events$: Observable<WsEvent>
  /** The server answers again after an outage so long that events may be gone: read anew what matters. */
  longOutages$: Observable<void>
  start: (userId: string) => void
  stop: () => void
}

const { dispatcher: events$, dispatch: publish } = createDispatcher()
const longOutages$ = new Subject<void>()
let connection = Subscription.EMPTY

/** Names of events that this version doesn't know pass as they are. */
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

/** The payloads of one event: `serverEvents$(WsEventType.CoinsChanged).subscribe(({ balance }) => …)`. */
export const serverEvents$ = <Type extends WsEventType>(type: Type): Observable<WsEventPayloads[Type]> =>
  events$.ofType<WsEventPayloads[Type]>(type).pipe(
    map(({ payload }) => payload),
    filter<WsEventPayloads[Type]>((payload) => isRecord(payload)),
  )
