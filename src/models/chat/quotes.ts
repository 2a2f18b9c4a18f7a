interface Quoting {
  meta: { replyMessage?: { text?: string } }
}

/** An answer with what the quoted message says now. A quoted picture has no text. */
export const withQuotedText = <Message extends Quoting>(answer: Message, text: string): Message => {
  const { replyMessage } = answer.meta
  if (!replyMessage?.text || replyMessage.text === text) return answer
  return { ...answer, meta: { ...answer.meta, replyMessage: { ...replyMessage, text } } }
}
