import isEqual from 'fast-deep-equal'
import {
  isMessageAbove,
  type LoadedMessage,
  type MessageWindow,
  type MessageWindowOptions,
} from '@/models/chat/message-window'

/** A part of the server's list, the oldest message first. */
export interface MessagesPage<Message> {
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
export const createMessageComparison = <Message>(
  window: MessageWindow<Message>,
  options: MessageWindowOptions<Message>,
) => {
  const { keyOf, isSent, idOf } = options
  const isHeld = (key: string) => {
    const message = window.get(key)
    return message !== undefined && isSent(message)
  }
  /** Whether it stands elsewhere than before: it was sent, or sent again, maybe within the same moment. */
  const hasMoved = (message: Message) => {
    const held = window.get(keyOf(message))
    if (held === undefined) return false
    return (
      idOf?.(held) !== idOf?.(message) ||
      isMessageAbove(options, held, message) ||
      isMessageAbove(options, message, held)
    )
  }
  return { isHeld, hasMoved, isInPlace: (message: Message) => isHeld(keyOf(message)) && !hasMoved(message) }
}

/**
 * Puts a page in the place of what was held for its span. What isn't sent stays, and so does what has come or changed
 * since the page was asked for. Gives the keys of what is known to be up to date now, and what the server has no more.
 */
export const mergeMessagesPage = <Message>(
  window: MessageWindow<Message>,
  options: MessageWindowOptions<Message>,
  { messages, askedAt, isNewest, isOldest }: MessagesPage<Message>,
  { isAlone, isDoubtful }: Surroundings,
) => {
  const { inside } = window
  const { order } = inside
  const { keyOf, isSent } = options
  const { isHeld, isInPlace } = createMessageComparison(window, options)
  const listed = new Set(messages.map(keyOf))
  const [oldest, newest] = [messages[0], messages.at(-1)]

  const isBelowOldest = (message: Message) => oldest === undefined || isMessageAbove(options, oldest, message)
  const isAboveNewest = (message: Message) => newest === undefined || isMessageAbove(options, message, newest)
  const isNews = ({ changedAt }: LoadedMessage<Message>) => changedAt > askedAt

  /** Around what the page and the window have in common, else where the time says. */
  const findSpan = () => {
    const common = messages.filter(isInPlace).map((message) => order.indexOf(keyOf(message)))
    const next = order.findIndex((key) => window.get(key) !== undefined && isBelowOldest(window.get(key) as Message))
    const from = common.length > 0 ? Math.min(...common) : next < 0 ? order.length : next
    const to = isNewest ? order.findLastIndex(isHeld) : Math.max(...common)
    return { from, to: Math.max(from, to + 1), newestInCommon: common.at(-1) ?? -1 }
  }
  const { from, to, newestInCommon } = findSpan()
  const start = isAlone ? 0 : from

  /** All may be of one moment. Then it counts in which order they came. */
  const isBelow = (message: Message, place: number) =>
    isBelowOldest(message) || (place > newestInCommon && !isAboveNewest(message))
  const sideOf = (held: LoadedMessage<Message>, place: number) => {
    const { message } = held
    const mayBeNewer = !isAboveNewest(message)
    const isPast = !isNewest && mayBeNewer && !isDoubtful(keyOf(message))
    if (isBelow(message, place) && (isNews(held) || isPast)) return 'below'
    // At the page's ends the time may not tell on which side something stands. It isn't gone for that.
    if (!isBelowOldest(message) && ((isNews(held) && mayBeNewer) || !isAlone)) return 'above'
    return 'gone'
  }
  const others = order.slice(start, to).flatMap((key, place) => {
    const held = listed.has(key) ? undefined : inside.entry(key)
    return held ? [{ held, side: sideOf(held, start + place) }] : []
  })
  const onSide = (side: 'above' | 'below') => others.filter((other) => other.side === side).map(({ held }) => held)
  const above = onSide('above')
  const merged = messages.map((message): LoadedMessage<Message> => {
    const held = inside.entry(keyOf(message))
    const isUpToDate = held && ((isNews(held) && isSent(held.message)) || isEqual(held.message, message))
    return isUpToDate ? held : { message, changedAt: askedAt }
  })
  inside.replace(start, to, [...above, ...merged, ...onSide('below')])
  const wouldBeListed = ({ message }: LoadedMessage<Message>) => isSent(message) && (isOldest || isBelowOldest(message))
  return {
    confirmed: inside.order.slice(isAlone ? 0 : start + above.length),
    gone: others.filter(({ held, side }) => side === 'gone' && wouldBeListed(held)).map(({ held }) => held.message),
  }
}
