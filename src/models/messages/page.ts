import isEqual from 'fast-deep-equal'
import { type Held, isAbove, type MessageWindow, type WindowOptions } from '@/models/chat/message-window'

/** A part of the server's list, the oldest message first. */
export interface Page<Message> {
  messages: readonly Message[]
  /** When it was asked for, by the window's `time`: what has changed since is newer than the page. */
  askedAt: number
  isNewest: boolean
  isOldest: boolean
}

interface Surroundings {
  /** Nothing that is older stays. */
  isAlone: boolean
  /** Whether a message may have gone unheard, and no newer page lists it. */
  isDoubtful: (key: string) => boolean
}

/** How a window's messages stand to those that the server lists. */
export const createComparison = <Message>(window: MessageWindow<Message>, options: WindowOptions<Message>) => {
  const { keyOf, isSent } = options
  const isHeld = (key: string) => {
    const message = window.get(key)
    return message !== undefined && isSent(message)
  }
  /** Whether it stands elsewhere than before: it was sent, or sent again. */
  const hasMoved = (message: Message) => {
    const held = window.get(keyOf(message))
    return held !== undefined && (isAbove(options, held, message) || isAbove(options, message, held))
  }
  return { isHeld, hasMoved, isInPlace: (message: Message) => isHeld(keyOf(message)) && !hasMoved(message) }
}

/**
 * Puts a page in the place of what was held for its span. What isn't sent stays, and so does what has come or changed
 * since the page was asked for. Gives the keys of what is known to be up to date now, and what the server has no more.
 */
export const takeOverPage = <Message>(
  window: MessageWindow<Message>,
  options: WindowOptions<Message>,
  { messages, askedAt, isNewest, isOldest }: Page<Message>,
  { isAlone, isDoubtful }: Surroundings,
) => {
  const { inside } = window
  const { order } = inside
  const { keyOf, isSent } = options
  const { isHeld, isInPlace } = createComparison(window, options)
  const listed = new Set(messages.map(keyOf))
  const [oldest, newest] = [messages[0], messages.at(-1)]

  const isBelowOldest = (message: Message) => oldest === undefined || isAbove(options, oldest, message)
  const isAboveNewest = (message: Message) => newest === undefined || isAbove(options, message, newest)
  const isNews = ({ changedAt }: Held<Message>) => changedAt > askedAt

  /** Around what the page and the window have in common, else where the time says. */
  const findSpan = () => {
    const common = messages.filter(isInPlace).map((message) => order.indexOf(keyOf(message)))
    const next = order.findIndex((key) => window.get(key) !== undefined && isBelowOldest(window.get(key) as Message))
    const from = common[0] ?? (next < 0 ? order.length : next)
    return { from, to: isNewest ? order.findLastIndex(isHeld) + 1 : Math.max(from, (common.at(-1) ?? -1) + 1) }
  }
  const { from, to } = findSpan()
  const start = isAlone ? 0 : from

  const others = order.slice(start, to).flatMap((key) => (listed.has(key) ? [] : (inside.entry(key) ?? [])))
  // At the page's ends the time may not tell on which side something stands. It isn't gone for that.
  const above = others.filter((held) => {
    const mayBeNewer = isNews(held) && !isAboveNewest(held.message)
    return !isBelowOldest(held.message) && (mayBeNewer || !isAlone)
  })
  const below = others.filter((held) => {
    const isPast = !isNewest && !isAboveNewest(held.message) && !isDoubtful(keyOf(held.message))
    return isBelowOldest(held.message) && (isNews(held) || isPast)
  })
  const merged = messages.map((message): Held<Message> => {
    const held = inside.entry(keyOf(message))
    const isUpToDate = held && ((isNews(held) && isSent(held.message)) || isEqual(held.message, message))
    return isUpToDate ? held : { message, changedAt: askedAt }
  })
  inside.replace(start, to, [...above, ...merged, ...below])
  const wouldBeListed = ({ message }: Held<Message>) => isSent(message) && (isOldest || isBelowOldest(message))
  return {
    confirmed: inside.order.slice(isAlone ? 0 : start + above.length),
    gone: others
      .filter((held) => wouldBeListed(held) && !inside.entry(keyOf(held.message)))
      .map(({ message }) => message),
  }
}
