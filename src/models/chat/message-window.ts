import isEqual from 'fast-deep-equal'
import { BehaviorSubject, type Observable } from 'rxjs'
import { createMessageIndex, type MessageIdGetters } from './message-index'

export interface MessageWindowOptions<Message> extends MessageIdGetters<Message> {
  keyOf: (message: Message) => string
  /** Whether the server has it. What isn't sent stands last, in sight, until it is sent or deleted. */
  isSent: (message: Message) => boolean
  /** Whether one is older than the other. Those of the same time stand in the order in which they came. */
  isBefore: (one: Message, other: Message) => boolean
  /** Whether nothing is left to do for it. The others, such as those not sent yet, are few and quickly found. */
  isSettled: (message: Message) => boolean
  /** Where each message is read by itself: whether the user still has to. */
  isUnread?: (message: Message) => boolean
}

/** Whether one stands above the other. */
export const isMessageAbove = <Message>(
  { isSent, isBefore }: MessageWindowOptions<Message>,
  one: Message,
  other: Message,
) => isSent(one) && (!isSent(other) || isBefore(one, other))

export interface LoadedMessage<Message> {
  message: Message
  /** The window's `time` at the last change. */
  changedAt: number
}

export type MessageWindow<Message> = ReturnType<typeof createMessageWindow<Message>>

/**
 * A chat's messages by their key, in order. A new one costs the same however many are held, and whoever follows one
 * message hears of no other.
 */
export const createMessageWindow = <Message>(options: MessageWindowOptions<Message>) => {
  const { keyOf, isSettled, isUnread } = options
  const held = new Map<string, LoadedMessage<Message>>()
  const followed = new Map<string, BehaviorSubject<Message | undefined>>()
  const removals = new Map<string, number>()
  const unsettled = new Set<string>()
  const unread = new Set<string>()
  const index = createMessageIndex(options)
  let order: string[] = [] // the oldest first, so that a new one is pushed
  let oldestShown: string | undefined
  let shown: readonly string[] | undefined // the list as screens have it, made when somebody asks
  let time = 0

  const get = (key: string) => held.get(key)?.message

  const shownFrom = () => (oldestShown === undefined ? 0 : Math.max(0, order.indexOf(oldestShown)))

  const heldOf = (keys: readonly string[]) => keys.flatMap((key) => get(key) ?? [])

  /** Tells whether it is a new one. */
  const keep = (key: string, entry: LoadedMessage<Message>) => {
    const before = get(key)
    index.change(key, before, entry.message)
    held.set(key, entry)
    if (isSettled(entry.message)) unsettled.delete(key)
    else unsettled.add(key)
    if (isUnread?.(entry.message)) unread.add(key)
    else unread.delete(key)
    followed.get(key)?.next(entry.message)
    return before === undefined
  }

  const drop = (key: string) => {
    index.change(key, get(key))
    held.delete(key)
    unsettled.delete(key)
    unread.delete(key)
    followed.get(key)?.next(undefined)
  }

  /** Below all that don't have to stand under it. */
  const insert = (key: string, message: Message) => {
    const place = order.findLastIndex((other) => {
      const held = get(other)
      return held === undefined || !isMessageAbove(options, message, held)
    })
    if (place === order.length - 1) order.push(key)
    else order.splice(place + 1, 0, key)
  }

  const window = {
    get,
    /** The newest first. It's another list only when messages have come, gone or moved. */
    get keys() {
      shown ??= order.slice(shownFrom()).reverse()
      return shown
    },
    get size() {
      return held.size
    },
    /** Counts the changes, and the questions to the server: what a later one brings is newer. */
    get time() {
      return time
    },
    ask() {
      time += 1
      return time
    },
    newest: (count: number) => order.slice(-count).reverse(),
    /** All, from the newest on, for whoever stops soon. */
    *[Symbol.iterator]() {
      for (let place = order.length - 1; place >= 0; place -= 1) {
        const message = get(order[place] ?? '')
        if (message) yield message
      }
    },
    unsettled: unsettled as ReadonlySet<string>,
    unread: unread as ReadonlySet<string>,
    withId: (id: string) => get(index.keyOf(id) ?? ''),
    /** Those that quote the one with this id, in no order. */
    answersTo: (id: string) => heldOf(index.answersTo(id)),
    /** All that quote another one. */
    answers: () => heldOf(index.answers()),

    /** One message as it changes; nothing once it is gone. All who ask get the same stream. */
    message$(key: string): Observable<Message | undefined> {
      const change$ = followed.get(key) ?? new BehaviorSubject(get(key))
      followed.set(key, change$)
      return change$
    },

    /** Adds a message, or puts it in the place of the one held. */
    put(message: Message) {
      const key = keyOf(message)
      time += 1
      if (!keep(key, { message, changedAt: time })) return
      insert(key, message)
      shown = undefined
    },

    /** Changes what follows from another message, such as a quote: what the server says of this one is no older for it. */
    adapt(message: Message) {
      const key = keyOf(message)
      const entry = held.get(key)
      if (entry && entry.message !== message) keep(key, { ...entry, message })
    },

    /** The same for one whose time has changed. */
    move(message: Message) {
      const key = keyOf(message)
      const place = order.lastIndexOf(key)
      if (place < 0) return window.put(message)
      order.splice(place, 1)
      time += 1
      keep(key, { message, changedAt: time })
      insert(key, message)
      if (order[place] !== key) shown = undefined
    },

    remove(key: string) {
      time += 1
      removals.set(key, time)
      if (!held.has(key)) return
      order.splice(order.lastIndexOf(key), 1)
      drop(key)
      shown = undefined
    },
    clear: () => window.inside.replace(0, order.length, []),

    /** For whoever compares the window with what it has read elsewhere. */
    inside: {
      get order(): readonly string[] {
        return order
      },
      entry: (key: string) => held.get(key),
      removedAt: (key: string) => removals.get(key) ?? 0,
      /** Puts these in the place of a part of the order, just as they stand, wherever they stood before. */
      replace(from: number, to: number, entries: readonly LoadedMessage<Message>[]) {
        const added = new Map(entries.map((entry) => [keyOf(entry.message), entry]))
        const isOther = (key: string) => !added.has(key)
        const before = order
        order = [...before.slice(0, from).filter(isOther), ...added.keys(), ...before.slice(to).filter(isOther)]
        for (const key of before.slice(from, to).filter(isOther)) drop(key)
        for (const [key, entry] of added) if (held.get(key) !== entry) keep(key, entry)
        if (!isEqual(before, order)) shown = undefined
      },
      /** Older ones are held, but not shown. */
      showFrom(key: string | undefined) {
        oldestShown = key
        shown = undefined
      },
    },
  }
  return window
}
