import { isMessageAbove, type MessageWindow, type MessageWindowOptions } from '@/models/chat/message-window'
import { createMessageComparison, type MessagesPage, mergeMessagesPage } from './messages-page'

/** How many messages are read anew after a break: somebody may have edited or removed them. */
const RECENT = 30

export type MessageGapTracker<Message> = ReturnType<typeof createMessageGapTracker<Message>>

/**
 * Keeps what a window holds of the server's list one unbroken run. After a restart or a long outage some messages may be
 * missing between the run and what comes then. Those are loose, until reading back from the newest message has reached
 * the run.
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
  /** How far the run reaches, and what is held beside it. */
  const reach = {
    toOldest: stored.hasOldest ?? false,
    toNewest: false,
    loose: new Set(stored.looseKeys),
    /** What is older than the loose ones waits unseen until the gap is closed. */
    hidesOlder: false,
  }
  /** The messages of the last moment that were heard, the oldest first. */
  let heard: string[] = []
  /** When the newest page was asked for that has been taken over. */
  let readAt = 0
  /** What may have changed unheard, and how often there was reason to think so. */
  const doubt = { times: 0, recent: new Set(recent()), includesOlder: false }

  const isInRun = (key: string) => !reach.loose.has(key) && isHeld(key)
  const reaches = (messages: readonly Message[]) =>
    messages.some((message) => isInRun(keyOf(message)) && !hasMoved(message))

  const showFrom = (key?: string) => {
    if (key !== undefined || reach.hidesOlder) inside.showFrom(key)
    reach.hidesOlder = key !== undefined
  }

  /** Whether it stands before all that is held: a late event for something that is yet to be read. */
  const isBeyond = (message: Message) => {
    const { order } = inside
    const oldest = window.get(order[0] ?? '')
    if (reach.toOldest || !oldest || !isSent(message) || isMessageAbove(options, oldest, message)) return false
    const newest = window.get(order.findLast(isHeld) ?? '')
    return newest !== undefined && isMessageAbove(options, message, newest)
  }

  /** Without what has gone or changed its place since the page was asked for. */
  const upToDate = ({ messages, askedAt }: MessagesPage<Message>) =>
    messages.filter((message) => {
      const key = keyOf(message)
      const { changedAt = 0 } = inside.entry(key) ?? {}
      return inside.removedAt(key) <= askedAt && !(changedAt > askedAt && isHeld(key) && hasMoved(message))
    })

  return {
    /** Whether nothing is missing up to the newest message there is. */
    get isWhole() {
      return reach.toNewest
    },
    /** Whether that is so, and nothing recent may have changed unheard. */
    get isFresh() {
      return reach.toNewest && ![...doubt.recent].some(isHeld)
    },
    /** Whether nothing is missing down to the oldest message there is. */
    get hasOldest() {
      return reach.toOldest && !reach.hidesOlder
    },
    /** Whether nothing is missing at all. */
    get isComplete() {
      return reach.toNewest && reach.toOldest && !reach.hidesOlder
    },
    /** How many messages of the server's list are held. */
    get length() {
      return window.size - [...window.unsettled].filter((key) => !isHeld(key)).length
    },
    isLoose: (key: string) => reach.loose.has(key),
    /** Whether the run holds one of them. */
    reaches,
    /** Whether an answer comes after the one to a later question: between this page and the newest some may be missing. */
    isOvertaken: ({ isNewest, askedAt }: MessagesPage<Message>) => isNewest && askedAt < readAt,
    /** Whether a listed message is held where the server has it. */
    isInPlace,

    /** A message has come from the server by itself. */
    add(message: Message) {
      const key = keyOf(message)
      const held = window.get(key)
      if (held && isSent(held) && isMessageAbove(options, message, held)) return // it was sent again since
      if (!held && isBeyond(message)) return
      const isElsewhere = held !== undefined && hasMoved(message)
      if (!reach.toNewest && (isElsewhere || !held || !isSent(held))) reach.loose.add(key)
      if (isElsewhere) window.move(message)
      else window.put(message)
    },

    /**
     * The server has told of this message by itself. It does so in order, but a page may have listed the message before.
     * So what was heard before and has the same time stands above it.
     */
    hear(copy: Message) {
      const key = keyOf(copy)
      const message = window.get(key)
      if (!message || idOf?.(message) !== idOf?.(copy)) return
      const { order, entry, replace } = inside
      const isOlder = (other: string) => isMessageAbove(options, window.get(other) as Message, message)
      heard = heard.filter((other) => other !== key && isHeld(other) && !isOlder(other))
      const place = order.lastIndexOf(key)
      const misplaced = heard.filter(
        (other) => order.lastIndexOf(other) > place && !isMessageAbove(options, message, window.get(other) as Message),
      )
      heard.push(key)
      if (misplaced.length === 0) return
      const sorted = [...misplaced, key]
      replace(
        place,
        place + 1,
        sorted.flatMap((each) => entry(each) ?? []),
      )
    },

    /** Messages may have come unheard. */
    doubt() {
      doubt.times += 1
      doubt.includesOlder = true
      for (const key of recent()) doubt.recent.add(key)
      reach.toNewest = false
    },
    get doubts() {
      return doubt.times
    },
    /** Some message may not stand as the server has it. */
    doubtOlder() {
      doubt.includesOlder = true
    },
    /** Old messages that may have changed are read again by whoever looks at them. The recent ones always are. */
    letGoOfDoubtful() {
      const count = inside.order.length - recent().length
      if (doubt.includesOlder && count > 0) {
        inside.replace(0, count, [])
        reach.toOldest = false
      }
      doubt.includesOlder = false
    },

    /**
     * `doubtsBefore`: nothing lies between this page and the newest message, as long as there are no more doubts. Gives
     * what was held and isn't on the server any more.
     */
    takeOver(asked: MessagesPage<Message>, doubtsBefore?: number) {
      const page = { ...asked, messages: upToDate(asked) }
      if (page.isNewest) readAt = Math.max(readAt, page.askedAt)
      const isJoined = doubtsBefore === doubt.times
      const isAlone = page.isOldest || (page.isNewest && !inside.order.some(isInRun))
      const isReached = isAlone || reaches(page.messages)
      if (!isReached) for (const message of page.messages) reach.loose.add(keyOf(message))

      const isDoubtful = (key: string) => isJoined && doubt.recent.has(key)
      const { confirmed, gone } = mergeMessagesPage(window, options, page, { isAlone, isDoubtful })
      if (isJoined) for (const key of confirmed) doubt.recent.delete(key)

      if (isAlone) reach.toOldest = page.isOldest
      if (!isReached) {
        reach.toNewest = false
        showFrom(page.messages[0] && keyOf(page.messages[0])) // what is older waits until the gap is closed
      } else if (isJoined) {
        reach.toNewest = true
        reach.loose.clear()
        showFrom()
      }
      return gone
    },
  }
}
