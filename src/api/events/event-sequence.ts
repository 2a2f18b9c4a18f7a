import type { ServerEventFrame } from '@/api/rest/records'
import { eventsAdapter, type WsEvent } from './events-adapter'
import { replacedValueByEventType } from './replaced-value-by-event-type'

/** A source that delivers server events in the right order: a socket, or the response to one poll. */
export interface EventChannel {
  /**
   * The position of the channel's newest event. Before the first event, this is the position where the channel begins,
   * or 0.
   */
  place: number
}

interface Heard {
  event: WsEvent
  way: EventChannel
}

/**
 * The usual maximum number of positions whose events are remembered. With these events, repeated events are recognized.
 */
const REMEMBERED = 1000

/** Sync tokens are strings, but have to be compared as numbers. */
const placeOf = (token?: string) => Number.parseInt(token ?? '', 10)

/** Creates a channel for the events after this sync token. */
export const createEventChannel = (token?: string): EventChannel => ({ place: placeOf(token) || 0 })

const isSame = (one: WsEvent, other: WsEvent) =>
  one.type === other.type && JSON.stringify(one.payload) === JSON.stringify(other.payload)

/**
 * Remembers the newest sync token, and drops repeated and outdated events. `begin` returns the sync token after which
 * all events are needed.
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
    // Removes nothing while events are missing, because `accept` drops events that are older than a removed position.
    if (missingSince === undefined) forget()
  }

  const forget = () => {
    for (const place of heardAt.keys()) {
      if (heardAt.size <= REMEMBERED) return
      heardAt.delete(place)
      forgotten = Math.max(forgotten, place)
    }
  }

  /**
   * Whether the event has already arrived. Without a sync token, only an equal event from another channel counts as the
   * same event.
   */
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
    /** The sync token (the position) of the newest event. Undefined until the server has sent one. */
    get token() {
      return token
    },
    /** The sync token from which to fetch events. All events before this position have arrived. */
    get readFrom() {
      return missingSince ?? token
    },
    /** Call this when a socket opens. Earlier events may be missing until `caughtUp` is called. */
    opened() {
      missingSince ??= token ?? begin()
    },
    /**
     * Call this when a poll has returned. `from` is the sync token in the poll's request. If `from` is undefined, the
     * poll has only fetched the newest sync token, so earlier events may be missing.
     */
    caughtUp(from?: string) {
      const isBehind = from === undefined && placeOf(begin()) < newest
      missingSince = isBehind ? begin() : undefined
    },

    /**
     * Returns the server event in a frame. Undefined if the frame has no event, or if the event is repeated or
     * outdated.
     */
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
