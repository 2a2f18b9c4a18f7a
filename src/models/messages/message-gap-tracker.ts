import { isMessageAbove, type MessageWindow, type MessageWindowOptions } from '@/models/chat/message-window'
import { createMessageComparison, type MessagesPage, mergeMessagesPage } from './messages-page'

/** The number of recent messages that are fetched again after an outage or a launch, because they may have changed. */
const RECENT = 30

export type MessageGapTracker<Message> = ReturnType<typeof createMessageGapTracker<Message>>

/**
 * Keeps track of a gap in the loaded messages of a chat. After a long outage, messages may be missing between older and
 * newer ones. The messages after such a gap are "loose" until the gap is closed.
 */
export const createMessageGapTracker = <Message>(
  window: MessageWindow<Message>,
  options: MessageWindowOptions<Message>,
  stored: { looseKeys?: readonly string[]; hasOldest?: boolean } = {},
) => {
  const { inside } = window
  const { keyOf, isSent, idOf } = options
  const { isHeld, hasMoved, isInPlace } = createMessageComparison(window, options)
  const recent = () => window.newest(RECENT + window.unsettled.size)
  /** Which messages are loaded without a gap. `loose` contains the keys of the messages after the gap. */
  const reach = {
    toOldest: stored.hasOldest ?? false,
    toNewest: false,
    loose: new Set(stored.looseKeys),
    /** Whether messages before the gap are hidden until the gap is closed. */
    hidesOlder: false,
  }
  /**
   * The keys of the newest messages from server events. These messages usually have the same timestamp, and are in
   * order of arrival.
   */
  let received: string[] = []
  /**
   * The value of the counter `time` when the newest page was requested. A response to an earlier request is outdated.
   */
  let readAt = 0
  /** The number of outages since the chat was loaded. */
  let outages = 0
  /** Which messages may be outdated. */
  const outdated = { recent: new Set(recent()), includesOlder: false }

  const isInRun = (key: string) => !reach.loose.has(key) && isHeld(key)
  const reaches = (messages: readonly Message[]) =>
    messages.some((message) => isInRun(keyOf(message)) && !hasMoved(message))

  const showFrom = (key?: string) => {
    if (key !== undefined || reach.hidesOlder) inside.showFrom(key)
    reach.hidesOlder = key !== undefined
  }

  /**
   * Whether a message from a server event may belong before all loaded messages. Such a message is fetched later, with
   * its page.
   */
  const isBeyond = (message: Message) => {
    const { order } = inside
    const oldest = window.get(order[0] ?? '')
    if (reach.toOldest || !oldest || !isSent(message) || isMessageAbove(options, oldest, message)) return false
    const newest = window.get(order.findLast(isHeld) ?? '')
    return newest !== undefined && isMessageAbove(options, message, newest)
  }

  /** Returns the messages of a page, without those that were removed or moved after the request for the page. */
  const upToDate = ({ messages, askedAt }: MessagesPage<Message>) =>
    messages.filter((message) => {
      const key = keyOf(message)
      const { changedAt = 0 } = inside.entry(key) ?? {}
      return inside.removedAt(key) <= askedAt && !(changedAt > askedAt && isHeld(key) && hasMoved(message))
    })

  return {
    /** Whether no newer messages are missing. */
    get hasNewest() {
      return reach.toNewest
    },
    /** Whether no newer messages are missing, and all recent messages are up to date. */
    get isFresh() {
      return reach.toNewest && ![...outdated.recent].some(isHeld)
    },
    /** Whether no older messages are missing. */
    get hasOldest() {
      return reach.toOldest && !reach.hidesOlder
    },
    /** Whether all messages of the chat are loaded. */
    get isComplete() {
      return reach.toNewest && reach.toOldest && !reach.hidesOlder
    },
    /** The number of loaded messages that are on the server. */
    get length() {
      return window.size - [...window.unsettled].filter((key) => !isHeld(key)).length
    },
    isLoose: (key: string) => reach.loose.has(key),
    /** Whether one of these messages is loaded at the same position, and isn't after the gap in the loaded messages. */
    reaches,
    /** Whether the page is outdated, because the response to a later request has already arrived. */
    isOvertaken: ({ isNewest, askedAt }: MessagesPage<Message>) => isNewest && askedAt < readAt,
    /** Whether the message is loaded, and has the same position as on the server. */
    isInPlace,

    /** Adds a message from a server event, or a message that the user is sending. */
    add(message: Message) {
      const key = keyOf(message)
      const held = window.get(key)
      // Ignores an outdated copy. The message was sent again in the meantime.
      if (held && isSent(held) && isMessageAbove(options, message, held)) return
      if (!held && isBeyond(message)) return
      const isElsewhere = held !== undefined && hasMoved(message)
      if (!reach.toNewest && (isElsewhere || !held || !isSent(held))) reach.loose.add(key)
      if (isElsewhere) window.move(message)
      else window.put(message)
    },

    /**
     * Call this for each server event with a message. If messages have the same timestamp, sorts them by the order of
     * their events.
     */
    receive(copy: Message) {
      const key = keyOf(copy)
      const message = window.get(key)
      if (!message || idOf?.(message) !== idOf?.(copy)) return
      const { order, entry, replace } = inside
      const isOlder = (other: string) => isMessageAbove(options, window.get(other) as Message, message)
      received = received.filter((other) => other !== key && isHeld(other) && !isOlder(other))
      const place = order.lastIndexOf(key)
      const misplaced = received.filter(
        (other) => order.lastIndexOf(other) > place && !isMessageAbove(options, message, window.get(other) as Message),
      )
      received.push(key)
      if (misplaced.length === 0) return
      const sorted = [...misplaced, key]
      replace(
        place,
        place + 1,
        sorted.flatMap((each) => entry(each) ?? []),
      )
    },

    /** Call this after an outage, because messages may be missing or outdated. */
    markOutdated() {
      outages += 1
      outdated.includesOlder = true
      for (const key of recent()) outdated.recent.add(key)
      reach.toNewest = false
    },
    get outages() {
      return outages
    },
    /** Call this when a loaded message may be outdated. */
    markOlderOutdated() {
      outdated.includesOlder = true
    },
    /** Removes older messages that may be outdated, so that they are fetched again. */
    dropOutdated() {
      const count = inside.order.length - recent().length
      if (outdated.includesOlder && count > 0) {
        inside.replace(0, count, [])
        reach.toOldest = false
      }
      outdated.includesOlder = false
    },

    /**
     * Merges a fetched page, and returns the messages that the server has deleted. `outagesBefore` is the number of
     * outages before the fetch began. Leave it out if the user has scrolled to this page.
     */
    mergePage(asked: MessagesPage<Message>, outagesBefore?: number) {
      const page = { ...asked, messages: upToDate(asked) }
      if (page.isNewest) readAt = Math.max(readAt, page.askedAt)
      const isJoined = outagesBefore === outages
      const isAlone = page.isOldest || (page.isNewest && !inside.order.some(isInRun))
      const isReached = isAlone || reaches(page.messages)
      if (!isReached) for (const message of page.messages) reach.loose.add(keyOf(message))

      const mayBeOutdated = (key: string) => isJoined && outdated.recent.has(key)
      const { confirmed, gone } = mergeMessagesPage(window, options, page, { isAlone, mayBeOutdated })
      if (isJoined) for (const key of confirmed) outdated.recent.delete(key)

      if (isAlone) reach.toOldest = page.isOldest
      if (!isReached) {
        reach.toNewest = false
        showFrom(page.messages[0] && keyOf(page.messages[0])) // hides older messages until the gap is closed
      } else if (isJoined) {
        reach.toNewest = true
        reach.loose.clear()
        showFrom()
      }
      return gone
    },
  }
}
