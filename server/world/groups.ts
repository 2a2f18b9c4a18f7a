export interface GroupMessage {
  _id: string
  groupId: string
  number: number
  createdAt: string
  type: 'default' | 'system' | 'system-personal'
  text: string
  senderId: string | null
  recipientId: string | null
  quotingMessageId: string | null
  references: { mimeType: string; reference: string }[]
  meta: Record<string, unknown>
  /** User ids of those who removed it for themselves. */
  hiddenFor: string[]
}

export interface Group {
  _id: string
  name: string
  thumbnail: string
  meta: { type: 'pride' | 'blogger' | 'common'; expirationAt?: string }
  /** User ids. */
  members: string[]
  messages: GroupMessage[]
  nextNumber: number
  /** Last message number seen, by user id. */
  seen: Map<string, number>
}
