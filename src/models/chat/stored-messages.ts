import type { MessageWindow } from './message-window'

export interface StoredMessages<Message> {
  messages: Record<string, Message>
  /** The newest first. */
  messagesIds: string[]
}

interface StoringOptions<Message, Stored> {
  count: number
  toStored: (message: Message) => Stored
  isKept?: (key: string) => boolean
}

/** The newest, and beside them what isn't settled. */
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
