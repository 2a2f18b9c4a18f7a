import type { MessageWindow } from './message-window'

interface Quoting {
  meta: { replyMessage?: { id: string; text?: string } }
}

/** Lets those who quote a message say what it says now. A quoted picture has no text. */
export const renewQuotes = <Message extends Quoting>(
  window: MessageWindow<Message>,
  isQuoted: (id: string) => boolean,
  text: string,
) => {
  for (const message of window.answers()) {
    const { replyMessage } = message.meta
    if (!replyMessage?.text || !isQuoted(String(replyMessage.id))) continue
    window.put({ ...message, meta: { ...message.meta, replyMessage: { ...replyMessage, text } } })
  }
}
