import { isAbove, type MessageWindow, type WindowOptions } from './message-window'
import { createComparison, type Page, takeOverPage } from './page'

/** How many messages are read anew after a break: somebody may have edited or removed them. */
const RECENT = 30

export type ServerRun<Message> = ReturnType<typeof createServerRun<Message>>

/**
 * Keeps what a window holds of the server's list one unbroken run. After a restart or a long outage some messages may be
 * missing between the run and what comes then. Those are loose, until reading back from the newest message has reached
 * the run.
 */
export const createServerRun = <Message>(
  window: MessageWindow<Message>,
  options: WindowOptions<Message>,
  stored: { looseKeys?: readonly string[]; hasOldest?: boolean } = {},
) => {
  const { inside } = window
  const { keyOf, isSent } = options
  const { isHeld, hasMoved, isInPlace } = createComparison(window, options)
  const recent = () => window.newest(RECENT + window.unsettled.size)
  const loose = new Set(stored.looseKeys)
  const doubtful = new Set(recent())
  let hasOldest = stored.hasOldest ?? false
  let isWhole = false
  let hasHole = false
  let doubts = 0
  let isOlderDoubtful = false

  const isInRun = (key: string) => !loose.has(key) && isHeld(key)
  const reaches = (messages: readonly Message[]) =>
    messages.some((message) => isInRun(keyOf(message)) && !hasMoved(message))

  const showFrom = (key?: string) => {
    if (key !== undefined || hasHole) inside.showFrom(key)
    hasHole = key !== undefined
  }

  /** Whether it stands before all that is held: a late event for something that is yet to be read. */
  const isBeyond = (message: Message) => {
    const { order } = inside
    const oldest = window.get(order[0] ?? '')
    const newest = window.get(order.findLast(isHeld) ?? '')
    if (hasOldest || !oldest || !newest || !isSent(message)) return false
    return !isAbove(options, oldest, message) && isAbove(options, message, newest)
  }

  /** Without what has gone or changed its place since the page was asked for. */
  const upToDate = ({ messages, askedAt }: Page<Message>) =>
    messages.filter((message) => {
      const key = keyOf(message)
      const { changedAt = 0 } = inside.entry(key) ?? {}
      return inside.removedAt(key) <= askedAt && !(changedAt > askedAt && isHeld(key) && hasMoved(message))
    })

  return {
    /** Whether nothing is missing up to the newest message there is. */
    get isWhole() {
      return isWhole
    },
    /** Whether that is so, and nothing recent may have changed unheard. */
    get isFresh() {
      return isWhole && ![...doubtful].some(isHeld)
    },
    /** Whether nothing is missing down to the oldest message there is. */
    get hasOldest() {
      return hasOldest && !hasHole
    },
    /** How many messages of the server's list are held. */
    get length() {
      return window.size - [...window.unsettled].filter((key) => !isHeld(key)).length
    },
    isLoose: (key: string) => loose.has(key),
    /** Whether the run holds one of them. */
    reaches,
    /** Whether a listed message is held where the server has it. */
    isInPlace,

    /** A message has come from the server by itself. */
    add(message: Message) {
      const key = keyOf(message)
      const held = window.get(key)
      if (held && isSent(held) && isAbove(options, message, held)) return // it was sent again since
      if (!held && isBeyond(message)) return
      const isElsewhere = hasMoved(message)
      if (!isWhole && (isElsewhere || !isHeld(key))) loose.add(key)
      if (isElsewhere) window.move(message)
      else window.put(message)
    },

    /** Messages may have come unheard. */
    doubt() {
      doubts += 1
      isWhole = false
      isOlderDoubtful = true
      for (const key of recent()) doubtful.add(key)
    },
    get doubts() {
      return doubts
    },
    /** Some message may not stand as the server has it. */
    doubtOlder() {
      isOlderDoubtful = true
    },
    /** Old messages that may have changed are read again by whoever looks at them. The recent ones always are. */
    letGoOfDoubtful() {
      const count = inside.order.length - recent().length
      if (isOlderDoubtful && count > 0) {
        inside.replace(0, count, [])
        hasOldest = false
      }
      isOlderDoubtful = false
    },

    /** `doubtsBefore`: nothing lies between this page and the newest message, as long as there are no more doubts. */
    takeOver(asked: Page<Message>, doubtsBefore?: number) {
      const page = { ...asked, messages: upToDate(asked) }
      const isJoined = doubtsBefore === doubts
      const isAlone = page.isOldest || (page.isNewest && !inside.order.some(isInRun))
      const isReached = isAlone || reaches(page.messages)
      if (!isReached) for (const message of page.messages) loose.add(keyOf(message))

      const isDoubtful = (key: string) => isJoined && doubtful.has(key)
      const confirmed = takeOverPage(window, options, page, { isAlone, isDoubtful })
      if (isJoined) for (const key of confirmed) doubtful.delete(key)

      if (isAlone) hasOldest = page.isOldest
      if (!isReached) {
        isWhole = false
        showFrom(page.messages[0] && keyOf(page.messages[0])) // what is older waits until the gap is closed
      } else if (isJoined) {
        isWhole = true
        loose.clear()
        showFrom()
      }
    },
  }
}
