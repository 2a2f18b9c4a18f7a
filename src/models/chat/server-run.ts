import isEqual from 'fast-deep-equal'
import type { Held, MessageWindow, WindowOptions } from './message-window'

/** A part of the server's list, the oldest message first. */
export interface Page<Message> {
  messages: readonly Message[]
  /** When it was asked for, by the window's `time`: what has changed since is newer than the page. */
  askedAt: number
  isNewest: boolean
  isOldest: boolean
}

interface RunOptions<Message> extends Pick<WindowOptions<Message>, 'keyOf' | 'isBefore'> {
  /** Whether the server has it. */
  isKnown: (message: Message) => boolean
}

export type ServerRun<Message> = ReturnType<typeof createServerRun<Message>>

/**
 * Keeps what a window holds of the server's list one unbroken run. After a restart or a long outage some messages may be
 * missing between the run and what comes then. Those are loose, until reading back from the newest message has reached
 * the run.
 */
export const createServerRun = <Message>(
  window: MessageWindow<Message>,
  { keyOf, isBefore, isKnown }: RunOptions<Message>,
  stored: { looseKeys?: readonly string[]; hasOldest?: boolean } = {},
) => {
  const { inside } = window
  const loose = new Set(stored.looseKeys)
  let hasOldest = stored.hasOldest ?? false
  let isWhole = false
  let hasHole = false
  let doubts = 0

  const isHeld = (key: string) => {
    const message = window.get(key)
    return message !== undefined && isKnown(message)
  }
  const isInRun = (key: string) => !loose.has(key) && isHeld(key)
  const reaches = (messages: readonly Message[]) => messages.some((message) => isInRun(keyOf(message)))

  const setHole = (from?: string) => {
    if (from === undefined && !hasHole) return
    hasHole = from !== undefined
    inside.showFrom(from)
  }

  /** Where in the window's order the page belongs. */
  const spanOf = ({ messages, isNewest, isOldest }: Page<Message>, listed: ReadonlySet<string>) => {
    const { order } = inside
    const [oldest, newest] = [messages[0], messages.at(-1)]
    const isIn = (key: string, isBeyond: (message: Message) => boolean | undefined) => {
      const message = window.get(key)
      return listed.has(key) || (message !== undefined && isBeyond(message))
    }
    const from = isOldest ? 0 : order.findIndex((key) => isIn(key, (held) => oldest && isBefore(oldest, held)))
    const last = order.findLastIndex((key) => isIn(key, (held) => newest && isBefore(held, newest)))
    return { from: from < 0 ? order.length : from, to: isNewest ? order.length : last + 1 }
  }

  /** What stands in that place from now on. */
  const merged = ({ messages, askedAt }: Page<Message>, others: readonly Held<Message>[]) => {
    const entries = messages
      .filter((message) => inside.removedAt(keyOf(message)) <= askedAt)
      .map((message): Held<Message> => {
        const held = inside.entry(keyOf(message))
        const isNewer = held && held.changedAt > askedAt && isKnown(held.message)
        return held && (isNewer || isEqual(held.message, message)) ? held : { message, changedAt: askedAt }
      })
    for (const held of others) {
      const isUnsent = !isKnown(held.message)
      const place = isUnsent ? entries.findLastIndex(({ message }) => !isBefore(held.message, message)) : entries.length
      if (isUnsent) entries.splice(place + 1, 0, held)
      else if (held.changedAt > askedAt) entries.push(held)
    }
    return entries
  }

  return {
    /** Whether nothing is missing up to the newest message there is. */
    get isWhole() {
      return isWhole
    },
    /** Whether nothing is missing down to the oldest message there is. */
    get hasOldest() {
      return hasOldest && !hasHole
    },
    /** How many messages of the server's list are held. */
    get length() {
      return window.size - [...window.unsettled].filter((key) => !isHeld(key)).length
    },
    get looseKeys() {
      return [...loose].filter(isHeld)
    },
    /** Whether the run holds one of them. */
    reaches,

    /** A message has come from the server by itself. */
    add(message: Message) {
      const key = keyOf(message)
      const held = window.get(key)
      if (!isWhole && !isHeld(key)) loose.add(key)
      if (held && (isBefore(held, message) || isBefore(message, held))) window.move(message)
      else window.put(message)
    },

    /** Messages may have come unheard. */
    doubt() {
      doubts += 1
      isWhole = false
    },
    get doubts() {
      return doubts
    },

    /**
     * A page takes the place of what was held for its span. What the server doesn't know stays, and so does what has
     * come or changed since the page was asked for. `doubtsBefore` tells that nothing lies between this page and the
     * newest message since then.
     */
    takeOver(page: Page<Message>, doubtsBefore?: number) {
      const isFirst = page.isNewest && !inside.order.some(isInRun)
      const isReached = page.isOldest || isFirst || reaches(page.messages)
      const listed = new Set(page.messages.map(keyOf))
      const { from, to } = spanOf({ ...page, isOldest: page.isOldest || isFirst }, listed)
      const others = inside.order.slice(from, to).filter((key) => !listed.has(key))
      const entries = merged(
        page,
        others.flatMap((key) => inside.entry(key) ?? []),
      )
      if (!isReached) for (const key of listed) if (!isHeld(key)) loose.add(key)
      inside.replace(from, to, entries)

      if (page.isOldest || isFirst) hasOldest = page.isOldest
      if (!isReached) {
        isWhole = false
        setHole(page.messages[0] && keyOf(page.messages[0]))
      } else if (doubtsBefore === doubts) {
        isWhole = true
        loose.clear()
        setHole()
      }
    },
  }
}
