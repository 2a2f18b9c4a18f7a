import isEqual from 'fast-deep-equal'
import {
  isMessageAbove,
  type LoadedMessage,
  type MessageWindow,
  type MessageWindowOptions,
} from '@/models/chat/message-window'

/** A page of messages from the server, oldest first. */
export interface MessagesPage<Message> {
  messages: readonly Message[]
  /** The value of the counter `time` when the page was requested. Later changes are newer than the page. */
  askedAt: number
  isNewest: boolean
  isOldest: boolean
}

interface Surroundings {
  /** Whether the page also replaces all older messages. */
  isAlone: boolean
  /** Whether the server may have deleted the message while the phone wasn't connected. */
  mayBeOutdated: (key: string) => boolean
}

/** Returns functions that compare messages from the server with the loaded messages. */
export const createMessageComparison = <Message>(
  window: MessageWindow<Message>,
  options: MessageWindowOptions<Message>,
) => {
  const { keyOf, isSent, idOf } = options
  const isHeld = (key: string) => {
    const message = window.get(key)
    return message !== undefined && isSent(message)
  }
  /**
   * Whether the server's copy of a message has another id or position than the loaded copy, for example after a message
   * was sent again.
   */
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
 * Replaces loaded messages with those of a page. Keeps messages that have changed since the request, and unsent
 * messages that aren't on the page. In the result, `gone` contains the messages that the server has deleted.
 */
export const mergeMessagesPage = <Message>(
  window: MessageWindow<Message>,
  options: MessageWindowOptions<Message>,
  { messages, askedAt, isNewest, isOldest }: MessagesPage<Message>,
  { isAlone, mayBeOutdated }: Surroundings,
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

  /** Returns the positions of the loaded messages that the page replaces. */
  const findSpan = () => {
    const common = messages.filter(isInPlace).map((message) => order.indexOf(keyOf(message)))
    const next = order.findIndex((key) => window.get(key) !== undefined && isBelowOldest(window.get(key) as Message))
    const from = common.length > 0 ? Math.min(...common) : next < 0 ? order.length : next
    const to = isNewest ? order.findLastIndex(isHeld) : Math.max(...common)
    return { from, to: Math.max(from, to + 1), newestInCommon: common.at(-1) ?? -1 }
  }
  const { from, to, newestInCommon } = findSpan()
  const start = isAlone ? 0 : from

  /**
   * Whether a loaded message is newer than the oldest message of the page. If the timestamps are equal, the position
   * decides.
   */
  const isBelow = (message: Message, place: number) =>
    isBelowOldest(message) || (place > newestInCommon && !isAboveNewest(message))
  const sideOf = (held: LoadedMessage<Message>, place: number) => {
    const { message } = held
    const mayBeNewer = !isAboveNewest(message)
    const isPast = !isNewest && mayBeNewer && !mayBeOutdated(keyOf(message))
    if (isBelow(message, place) && (isNews(held) || isPast)) return 'below'
    // This message may have the same timestamp as the oldest message of the page, and belong to an older page.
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
