export interface Message {
  id: string
  tag: string
  sender: string
  recipient: string
  read: boolean
  status: 0 | 1 | 2 | 3
  /** Milliseconds since 1970. */
  timestamp: number
  text: string
  meta: Record<string, unknown>
  reactions: { reactionType: string; ownerUserId: number }[]
}

export interface Dialog {
  /** Oldest first. */
  messages: Message[]
  /** Message ids that a user has removed for themselves, by user id. */
  hidden: Map<string, Set<string>>
}
