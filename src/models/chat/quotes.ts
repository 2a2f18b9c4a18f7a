interface Quoting {
  meta: { replyMessage?: { text?: string } }
}

/** Returns the reply with a new text in its quote. A quote without a text, such as a picture, stays the same. */
export const withQuotedText = <Message extends Quoting>(answer: Message, text: string): Message => {
  const { replyMessage } = answer.meta
  if (!replyMessage?.text || replyMessage.text === text) return answer
  return { ...answer, meta: { ...answer.meta, replyMessage: { ...replyMessage, text } } }
}
