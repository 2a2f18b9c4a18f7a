export interface MessageIdGetters<Message> {
  /** Where messages have an id beside their key. */
  idOf?: (message: Message) => string
  /** Where messages quote others: the id of the quoted one. */
  quotedIdOf?: (message: Message) => string | undefined
}

/** Finds messages by their id, and those that quote one, however many there are. */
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
    /** Where there was none, it has come; where there is none now, it has gone. */
    change: (key: string, before?: Message, now?: Message) => {
      if (idOf) follow(key, before && idOf(before), now && idOf(now))
      if (quotedIdOf) followAnswer(key, before && quotedIdOf(before), now && quotedIdOf(now))
    },
    keyOf: (id: string) => keysById.get(id),
    answersTo: (id: string) => [...(answersById.get(id) ?? [])],
    answers: () => [...answersById.values()].flatMap((keys) => [...keys]),
  }
}
