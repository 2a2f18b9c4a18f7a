import type * as wire from '@/api/rest/records'
import { type UserDetails, userDetailsAdapter } from './user-details'

type WireMeta = NonNullable<wire.UserEvent['payload']['meta']>

/** What there is between the signed-in user and one other person: a chat, a like, a match, a star. */
export interface UserEvent extends Omit<wire.UserEvent, 'timestamp' | 'user-details' | 'payload'> {
  /** Milliseconds; 0 when the time is unknown. */
  timestamp: number
  'user-details'?: UserDetails
  payload?: Omit<wire.UserEvent['payload'], 'meta'> & { meta?: WireMeta & { idealMatch?: WireMeta['ideal-match'] } }
  /** It stays although the server lists it no more. */
  _isUnlisted?: boolean
}

/** As lists have it. */
export type EventWithPerson = wire.UserEvent & { 'user-details': wire.UserRecord & Pick<wire.PublicUser, 'id'> }

export const userEventAdapter = (event: EventWithPerson): UserEvent => {
  const idealMatch = event.payload?.meta?.['ideal-match']
  return {
    ...wsUserEventAdapter(event),
    'user-details': userDetailsAdapter(event['user-details']),
    payload: { ...event.payload, meta: { ...event.payload?.meta, ...(idealMatch && { idealMatch }) } },
  }
}

/** Servers write the number as a text, too. */
const unreadOf = (stack: number | string) => {
  const unread = Number(stack)
  return Number.isInteger(unread) && unread > 0 ? unread : 0
}

/** An event as it comes live, without its person. */
export const wsUserEventAdapter = (event: Omit<wire.UserEvent, 'user-details'>): UserEvent => ({
  ...event,
  timestamp: Date.parse(event.timestamp) || 0,
  stack: unreadOf(event.stack),
})

/** Whether an event tells nothing new: lists and live events overlap. What had ended may be back, though. */
export const isKnownEvent = ({ timestamp, payload }: UserEvent, held?: UserEvent) => {
  if (!held?.['event-id']) return false
  const isOlder = timestamp > 0 && timestamp < held.timestamp
  return isOlder || (timestamp === held.timestamp && payload?.id === held.payload?.id)
}

/** The other person of an event. Without one it is an odd event, which its listener reports. */
export const otherUserIdOf = (event: Pick<wire.UserEvent, 'holder-id' | 'user-id'>, me: string) => {
  const userId = event['holder-id'] === me ? event['user-id'] : event['holder-id']
  if (!userId) throw new Error('The event is about nobody')
  return userId
}

/** What makes a match a perfect one. Lists and live events name it differently. */
export const getPerfectMatchData = ({ payload }: Pick<UserEvent, 'payload'>) =>
  payload?.meta?.idealMatch ?? payload?.meta?.['ideal-match']

/** Whether a superlike was part of it. */
export const isSuperlike = (event?: UserEvent) => event?.payload?.meta?.super === true

export const hasMedia = ({ 'user-details': user }: UserEvent) => Boolean(user?.media?.length)
