export type UserEventType = 'message' | 'like.user' | 'my.like.user' | 'match' | 'star'

export interface UserEvent {
  'event-id': string
  type: UserEventType
  'holder-id': string
  'user-id': string
  timestamp: string
  stack: number
  stale: boolean
  total?: number
  payload: {
    id?: string
    text?: string
    'sender-id'?: string
    'text-id'?: string
    meta: Record<string, unknown>
  }
}
