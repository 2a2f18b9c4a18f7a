import isEqual from 'fast-deep-equal'
import { BehaviorSubject, type Observable } from 'rxjs'
import { createMessageIndex, type MessageIdGetters } from './message-index'

export interface MessageWindowOptions<Message> extends MessageIdGetters<Message> {
  keyOf: (message: Message) => string
  /** Whether the message was sent. The chat shows unsent messages below all others. */
  isSent: (message: Message) => boolean
  /** Whether the message `one` is older than the message `other`. */
  isBefore: (one: Message, other: Message) => boolean
  /** False for an unsent or failed message. The set `unsettled` contains the keys of such messages. */
  isSettled: (message: Message) => boolean
  /** Whether the message is unread. Only one-to-one chats need this function. */
  isUnread?: (message: Message) => boolean
}

/** Whether the message `one` has to be above the message `other` in the chat. */
export const isMessageAbove = <Message>(
  { isSent, isBefore }: MessageWindowOptions<Message>,
  one: Message,
  other: Message,
) => isSent(one) && (!isSent(other) || isBefore(one, other))

export interface LoadedMessage<Message> {
  message: Message
  /**
   * The value of the counter `time` at the newest change of the message. For a fetched message, the value when its page
   * was requested.
   */
  changedAt: number
}

export type MessageWindow<Message> = ReturnType<typeof createMessageWindow<Message>>

/**
 * Creates the sorted list of a chat's loaded messages. Changes don't copy all messages, so they are fast in long chats.
 */
export const createMessageWindow = <Message>(options: MessageWindowOptions<Message>) => {
  const { keyOf, isSettled, isUnread } = options
  const held = new Map<string, LoadedMessage<Message>>()
  const followed = new Map<string, BehaviorSubject<Message | undefined>>()
  const removals = new Map<string, number>()
  const unsettled = new Set<string>()
  const unread = new Set<string>()
  const index = createMessageIndex(options)
  let order: string[] = [] // the keys of the loaded messages, oldest first
  let oldestShown: string | undefined
  let shown: readonly string[] | undefined // the cached result of the getter `keys`
  let time = 0

  const get = (key: string) => held.get(key)?.message

  const shownFrom = () => (oldestShown === undefined ? 0 : Math.max(0, order.indexOf(oldestShown)))

  const heldOf = (keys: readonly string[]) => keys.flatMap((key) => get(key) ?? [])

  /** Adds or replaces a message. Returns true if the message is new. */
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

  /** Inserts a message's key at the right position. */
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
    /** The keys of the messages to show, newest first. Each change of the list creates a new array. */
    get keys() {
      shown ??= order.slice(shownFrom()).reverse()
      return shown
    },
    get size() {
      return held.size
    },
    /** A counter that shows whether a change came before or after a request for messages. */
    get time() {
      return time
    },
    /** Call this before you fetch messages. Returns the new value of `time`, to compare it with `changedAt` later. */
    ask() {
      time += 1
      return time
    },
    newest: (count: number) => order.slice(-count).reverse(),
    /** Yields all messages, newest first. */
    *[Symbol.iterator]() {
      for (let place = order.length - 1; place >= 0; place -= 1) {
        const message = get(order[place] ?? '')
        if (message) yield message
      }
    },
    unsettled: unsettled as ReadonlySet<string>,
    unread: unread as ReadonlySet<string>,
    withId: (id: string) => get(index.keyOf(id) ?? ''),
    /** Returns the replies to the message with this id, in any order. */
    answersTo: (id: string) => heldOf(index.answersTo(id)),
    /** Returns all messages that are replies. */
    answers: () => heldOf(index.answers()),

    /** Emits the message now and after each change. Emits undefined if the message isn't loaded. */
    message$(key: string): Observable<Message | undefined> {
      const change$ = followed.get(key) ?? new BehaviorSubject(get(key))
      followed.set(key, change$)
      return change$
    },

    /** Adds a message, or replaces the message with the same key. */
    put(message: Message) {
      const key = keyOf(message)
      time += 1
      if (!keep(key, { message, changedAt: time })) return
      insert(key, message)
      shown = undefined
    },

    /** Replaces a message after a change of its quote. This doesn't count as a change of the message. */
    adapt(message: Message) {
      const key = keyOf(message)
      const entry = held.get(key)
      if (entry && entry.message !== message) keep(key, { ...entry, message })
    },

    /** Replaces a message whose time may have changed, and moves the message to the right position. */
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

    /** For the code that merges messages from the server into the list. */
    inside: {
      get order(): readonly string[] {
        return order
      },
      entry: (key: string) => held.get(key),
      removedAt: (key: string) => removals.get(key) ?? 0,
      /**
       * Replaces the messages at the positions `from` to `to - 1` with `entries`. Moves entries that are already loaded
       * at other positions.
       */
      replace(from: number, to: number, entries: readonly LoadedMessage<Message>[]) {
        const added = new Map(entries.map((entry) => [keyOf(entry.message), entry]))
        const isOther = (key: string) => !added.has(key)
        const before = order
        order = [...before.slice(0, from).filter(isOther), ...added.keys(), ...before.slice(to).filter(isOther)]
        for (const key of before.slice(from, to).filter(isOther)) drop(key)
        for (const [key, entry] of added) if (held.get(key) !== entry) keep(key, entry)
        if (!isEqual(before, order)) shown = undefined
      },
      /** Hides all messages that are older than the message with this key. Without a key, shows all messages. */
      showFrom(key: string | undefined) {
        oldestShown = key
        shown = undefined
      },
    },
  }
  return window
}
