export interface MessageIdGetters<Message> {
  /** Returns the message's id. Group chats don't need this function, because `GroupHistory` finds messages by id. */
  idOf?: (message: Message) => string
  /** Returns the id of the quoted message. Undefined if the message has no quote. */
  quotedIdOf?: (message: Message) => string | undefined
}

/** Creates an index of a chat's messages. The index finds a message by its id, and all replies to a message. */
export const createMessageIndex = <Message>({ idOf, quotedIdOf }: MessageIdGetters<Message>) => {
  const keysById = new Map<string, string>()
  const answersById = new Map<string, Set<string>>()

  const follow = (key: string, before?: string, id?: string) => {
    if (before === id) return
    if (before !== undefined && keysById.get(before) === key) keysById.delete(before)
    if (id !== undefined) keysById.set(id, key)
  }
  const followAnswer = (key: string, before?: string, quotedId?: string) => {
    if (before === quotedId) return
    if (before !== undefined) {
      const others = answersById.get(before)
      others?.delete(key)
      if (others?.size === 0) answersById.delete(before)
    }
    if (quotedId === undefined) return
    const answers = answersById.get(quotedId)
    if (answers) answers.add(key)
    else answersById.set(quotedId, new Set([key]))
  }

  return {
    /**
     * Call this for each change of a message. `before` is undefined for a new message. `now` is undefined for a removed
     * message.
     */
    change: (key: string, before?: Message, now?: Message) => {
      if (idOf) follow(key, before && idOf(before), now && idOf(now))
      if (quotedIdOf) followAnswer(key, before && quotedIdOf(before), now && quotedIdOf(now))
    },
    keyOf: (id: string) => keysById.get(id),
    answersTo: (id: string) => [...(answersById.get(id) ?? [])],
    answers: () => [...answersById.values()].flatMap((keys) => [...keys]),
  }
}
