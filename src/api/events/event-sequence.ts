import type { ServerEventFrame } from '@/api/rest/records'
import { eventsAdapter, type WsEvent } from './events-adapter'
import { replacedValueByEventType } from './replaced-value-by-event-type'

/** One way by which frames arrive in the server's order: a socket, or the answer to one request. */
export interface EventChannel {
  /** The place in the user's events that this way has reached. */
  place: number
}

interface Heard {
  event: WsEvent
  way: EventChannel
}

/** How many of the latest places are remembered, to know their events again. */
const REMEMBERED = 1000

/** Tokens are texts, but their order is the one of numbers. */
const placeOf = (token?: string) => Number.parseInt(token ?? '', 10)

/** A way that begins after this token. */
export const createEventChannel = (token?: string): EventChannel => ({ place: placeOf(token) || 0 })

const isSame = (one: WsEvent, other: WsEvent) =>
  one.type === other.type && JSON.stringify(one.payload) === JSON.stringify(other.payload)

/**
 * The one position in a user's events. The same events come by several ways; each is accepted once, and the position
 * only moves forward. `begin` gives the token of the moment since when all events matter.
 */
export const createEventSequence = (begin: () => string) => {
  let token: string | undefined
  let missingSince: string | undefined
  let newest = 0
  let forgotten = 0
  const heardAt = new Map<number, Heard[]>()
  const newestValues = new Map<string, number>()

  const remember = (event: WsEvent, way: EventChannel) => {
    const heard = heardAt.get(way.place) ?? []
    heardAt.set(way.place, heard)
    heard.push({ event, way })
    if (heard.length > REMEMBERED) heard.shift()
    if (missingSince === undefined) forget() // else what is missing would count as forgotten
  }

  const forget = () => {
    for (const place of heardAt.keys()) {
      if (heardAt.size <= REMEMBERED) return
      heardAt.delete(place)
      forgotten = Math.max(forgotten, place)
    }
  }

  /** Without a token of their own, equal events of one way are two events; those of two ways are one. */
  const isRepeat = (event: WsEvent, way: EventChannel, hasToken: boolean) =>
    heardAt.get(way.place)?.some((heard) => (hasToken || heard.way !== way) && isSame(heard.event, event)) ?? false

  const isOutdated = ({ type }: WsEvent, { place }: EventChannel) => {
    const value = replacedValueByEventType[type]
    if (value === undefined) return false
    if (place < (newestValues.get(value) ?? 0)) return true
    newestValues.set(value, place)
    return false
  }

  return {
    /** The newest token seen. */
    get token() {
      return token
    },
    /** From here on nothing is missing once a request for it is answered. */
    get readFrom() {
      return missingSince ?? token
    },
    /** A socket has opened: what happened before may have reached nobody. */
    opened() {
      missingSince ??= token ?? begin()
    },
    /** All since `from` is read. Without that only the position was told, which may have moved since the beginning. */
    caughtUp(from?: string) {
      const isBehind = from === undefined && placeOf(begin()) < newest
      missingSince = isBehind ? begin() : undefined
    },

    /** The event of a frame, if it has one that is new. */
    accept(frame: ServerEventFrame, way: EventChannel): WsEvent | undefined {
      const place = placeOf(frame.sync)
      const hasToken = !Number.isNaN(place)
      if (hasToken) way.place = place
      if (place > newest) {
        newest = place
        token = frame.sync
      }
      const event = eventsAdapter(frame)
      if (!event.type || place <= forgotten) return
      if (isRepeat(event, way, hasToken) || isOutdated(event, way)) return
      remember(event, way)
      return event
    },
  }
}
