import type { MessageWindow } from './message-window'

export interface StoredMessages<Message> {
  messages: Record<string, Message>
  /** The keys of the messages, newest first. */
  messagesIds: string[]
}

interface StoringOptions<Message, Stored> {
  count: number
  toStored: (message: Message) => Stored
  isKept?: (key: string) => boolean
}

/** Returns the newest messages for the storage. May return more than `count` messages if some are unsent or failed. */
export const toStoredMessages = <Message, Stored>(
  window: MessageWindow<Message>,
  { count, toStored, isKept = () => true }: StoringOptions<Message, Stored>,
): StoredMessages<Stored> => {
  const messagesIds = window.newest(count + window.unsettled.size).filter(isKept)
  const messages = messagesIds.flatMap((key) => {
    const message = window.get(key)
    return message ? [[key, toStored(message)]] : []
  })
  return { messages: Object.fromEntries(messages), messagesIds }
}
